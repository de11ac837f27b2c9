using System.Diagnostics.CodeAnalysis;
using Coilrun.Lobby;
using Coilrun.SeasonEvent.Christmas;
using Coilrun.SessionEvent.Piggybank;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Shop;

/// <summary>The one door to all shops, and to what the player has bought for good.</summary>
public sealed partial class ShopManager : SingletonBase<ShopManager>
{
    private static readonly LogClassPrinter Printer = new("ShopManager", "#123123");

    private ShopPackages? _packages;
    private ShopLedger? _ledger;
    private VipOfferController? _vipOfferController;
    private IReadOnlyDictionary<EBoostType, BoostItemBuff> _itemBuffDatas = new Dictionary<EBoostType, BoostItemBuff>();

    /// <param name="iapRows">All packs that cost money.</param>
    /// <param name="igpRows">All packs that cost gems.</param>
    /// <param name="itemBuffDatas">What each boost does.</param>
    public void Init(
        IReadOnlyList<ShopIapData> iapRows,
        IReadOnlyList<ShopIgpData> igpRows,
        IReadOnlyDictionary<EBoostType, BoostItemBuff> itemBuffDatas)
    {
        if (_packages is not null) return;
        _packages = new ShopPackages(iapRows, igpRows);
        _itemBuffDatas = itemBuffDatas;
        _ledger = new ShopLedger();
        foreach (var purchase in App.Services.Store.Undelivered) _deliveries.Enqueue(purchase);
        _vipOfferController = new VipOfferController(_packages.GetVipPackage(), CheckVIP, PurchaseIap);
        LobbyManager.Instance.Add(ELobbyButtonType.Shop, new ShopTab());
        LobbyManager.Instance.Add(ELobbyButtonType.NoAds, new NoAdsOffer());
    }

    public BaseIapPackage? GetIapPackage(EProductName productName) => _packages?.GetIapPackage(productName);

    public bool IsPurchased(EProductName name) => IsReady(out _, out var ledger) && ledger.IsOwned(name);

    /// <summary>He bought the end of all ads. One that he won for a few days doesn't count.</summary>
    public bool CheckNoAds() => IsReady(out var packages, out var ledger) && packages.GetNoAdsPackages().Keys.Any(ledger.IsOwned);

    /// <summary>He is a subscriber.</summary>
    public bool CheckVIP() => IsPurchased(EProductName.MonthlyVipPack);

    /// <summary>Ends the ads for who has paid for that, should his record have forgotten it.</summary>
    public void AutoFixNoAds(bool isNoAds)
    {
        if (!isNoAds || User.NoAds) return;
        Printer.Error("AutoFixNoAds", $"누락된 NoAds를 후보정합니다. (isNoAds:{isNoAds})");
        User.NoAds = true;
        User.Save();
    }

    // What its event sells or opens comes with the event.
    private static bool IsEventMissing(BaseIapPackage package) =>
        (package is IapNonconsumablePackage { IsEventPass: true } && !ChristmasEventManager.Instance.IsLive)
        || (package.NameEnum == EProductName.piggybank && !PiggybankEventManager.Instance.IsEnableToIAP());

    private List<BaseIapPackage> GetPackagesOnSale(EShopCategory category) =>
        _packages?.GetIapPackages(category).FindAll(static package => !IsEventMissing(package)) ?? [];

    private bool IsReady([NotNullWhen(true)] out ShopPackages? packages, [NotNullWhen(true)] out ShopLedger? ledger)
    {
        (packages, ledger) = (_packages, _ledger);
        if (packages is not null && ledger is not null) return true;
        Printer.Log("IsReady", "ShopManager is not initialized.");
        return false;
    }

    /// <summary>A lasting pack is the player's from now on. Only packs say so, while they are granted.</summary>
    internal void Own(EProductName name)
    {
        _ledger?.Own(name);
        // With it he may have what another one sells.
        if (_shopView is { IsActive: true } shop) shop.RefreshPacks();
    }
}
