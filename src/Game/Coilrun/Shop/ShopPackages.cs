/*
 * Builds the catalogue of packs from the two tables in the constructor, and answers lookups by
 * name and by section from it. Create turns each paid row into a pack by its category, with a time
 * window if the remote config switches one on. The packs without ads and the membership are picked
 * from the finished dictionary, so they stay fixed afterwards. Sections aren't stored: Belongs
 * works them out at each call. Whether an event is running isn't checked here, so callers filter
 * for that themselves.
 */
using Engine;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Shop;

/// <summary>All that the shop sells, in the order of the tables.</summary>
public sealed class ShopPackages
{
    private static readonly LogClassPrinter Printer = new("ShopPackages", "#123123");

    private readonly Dictionary<EProductName, BaseIapPackage> _allIapPackages = [];
    private readonly Dictionary<EProductName, BaseIapPackage> _noAdsIapPackages;
    private readonly BaseIapPackage? _vipIapPackage;
    private readonly Dictionary<EProductNameForIgp, BaseIgpPackage> _allIgpPackages = [];

    public ShopPackages(IReadOnlyList<ShopIapData> iapRows, IReadOnlyList<ShopIgpData> igpRows)
    {
        foreach (var row in iapRows)
        {
            Printer.Log("ShopPackages", $"{row.id}. {row.iap_product_name}");
            // A row of an unknown category gives null and is left out; Create has logged it by
            // then.
            if (Create(row) is { } package && !_allIapPackages.TryAdd(package.NameEnum, package)) ReportTwice(package.NameEnum);
        }

        // Has to follow the loop, as it copies from the full dictionary.
        _noAdsIapPackages = _allIapPackages.Where(static pair => IsNoAds(pair.Value)).ToDictionary();
        // Null when the tables have no such pack, and also when its row isn't a subscription.
        _vipIapPackage = _allIapPackages.GetValueOrDefault(EProductName.MonthlyVipPack) as IapSubscriptionPackage;
        foreach (var row in igpRows)
        {
            Printer.Log("ShopPackages", $"{row.id}. {row.igp_product_name}");
            if (!_allIgpPackages.TryAdd(row.ProductEnum, new IgpBoostItemPackage(row))) ReportTwice(row.ProductEnum);
        }
    }

    public IEnumerable<BaseIapPackage> IapPackages => _allIapPackages.Values;

    public BaseIapPackage? GetIapPackage(EProductName productName) => _allIapPackages.GetValueOrDefault(productName);

    /// <summary>The packs of a kind in a new list.</summary>
    public List<BaseIapPackage> GetIapPackages(EShopCategory category) =>
        [.. _allIapPackages.Values.Where(package => Belongs(package, category))];

    /// <summary>The boosts of a kind in a new list.</summary>
    public List<BaseIgpPackage> GetIgpPackages(EShopCategory category)
    {
        EProductNameForIgp[] names = category switch
        {
            EShopCategory.LevelupItem => [EProductNameForIgp.Level_x1, EProductNameForIgp.Level_x5, EProductNameForIgp.Level_x10],
            EShopCategory.SpeedItem => [EProductNameForIgp.Speed_x1, EProductNameForIgp.Speed_x5, EProductNameForIgp.Speed_x10],
            EShopCategory.MagnetItem => [EProductNameForIgp.Magnet_x1, EProductNameForIgp.Magnet_x5, EProductNameForIgp.Magnet_x10],
            _ => [],
        };
        // A section that sells no boosts is logged and gives an empty list, never null.
        if (names.Length == 0)
            Host.Current.Log.Error($"GetIgpPackages : {category} 카테고리의 아이템 팩 그룹 데이터가 없습니다.");
        // The names only filter. The order is that of the table, so rows for Speed_x5 and then
        // Speed_x1 come out in that order.
        return [.. _allIgpPackages.Values.Where(package => names.Contains(package.NameEnum))];
    }

    public IReadOnlyDictionary<EProductName, BaseIapPackage> GetNoAdsPackages() => _noAdsIapPackages;

    public BaseIapPackage? GetVipPackage() => _vipIapPackage;

    private static bool IsNoAds(BaseIapPackage package) => package is IapNonconsumablePackage { IsNoAds: true };

    /// <summary>
    /// Sections may overlap: a lasting pack without ads that has an ActiveChecker belongs to Event
    /// and EventNoAds, but not to Skin or NoAds.
    /// </summary>
    private static bool Belongs(BaseIapPackage package, EShopCategory category)
    {
        string name = package.NameEnum.ToString();
        bool isOnce = package is IapNonconsumablePackage;
        bool isForAWhile = package.ActiveChecker is not null;
        bool isConsumable = package is IapConsumablePackage;
        // Coins and gems are told by the start of the enum name, with case. Renaming such a member
        // can take its pack out of its section without an error. The pack gold1 is in no section,
        // and is found only by name.
        return category switch
        {
            EShopCategory.Event => isOnce && isForAWhile,
            EShopCategory.EventNoAds => IsNoAds(package) && isForAWhile,
            EShopCategory.VIP => package is IapSubscriptionPackage,
            EShopCategory.Skin => isOnce && !IsNoAds(package) && !isForAWhile,
            EShopCategory.NoAds => IsNoAds(package) && !isForAWhile,
            EShopCategory.Coin => isConsumable && package.NameEnum != EProductName.gold1
                && (name.StartsWith("gold", StringComparison.Ordinal) || name.StartsWith("piggybank", StringComparison.Ordinal)),
            EShopCategory.Gem => isConsumable && name.StartsWith("gem", StringComparison.Ordinal),
            _ => false,
        };
    }

    private static BaseIapPackage? Create(ShopIapData row)
    {
        var window = CreateWindow(row);
        switch (row.ProductCategory)
        {
            case EProductCategory.Consumable:
                return new IapConsumablePackage(row, window);
            case EProductCategory.Nonconsumable:
                return new IapNonconsumablePackage(row, window);
            case EProductCategory.Subscription:
                return new IapSubscriptionPackage(row, window);
            default:
                Host.Current.Log.Error($"의도되지 않은 상품 타입 : {row.iap_product_name}");
                return null;
        }
    }

    private static ActiveTimer? CreateWindow(ShopIapData row)
    {
        // Null means a pack without a window, not a missing pack: Create builds it all the same.
        // The empty key is ruled out before the config is asked for it.
        if (row.is_hidden != 0 || row.enable_key.Length == 0 || row.enable_key.RemoteConfigAsInt() != 1) return null;
        // Start and end are read once, here. The present is passed as a function, so the timer can
        // ask for the time again later.
        return new ActiveTimer(
            row.start_time_key.RemoteConfigAsDateTime(), row.end_time_key.RemoteConfigAsDateTime(), static () => User.LocalNow);
    }

    // The first one counts: which of two equal packs a player bought, nobody could tell later.
    private static void ReportTwice(Enum name) => Host.Current.Log.Error($"The shop sells {name} twice");
}
