/*
 * Opens a shop for the samples with packages from the static tables and callbacks that buy
 * nothing. Load comes first, as Find and Open both take their packages from it; Iap is shared by
 * all views that sell.
 */
using Coilrun.Feed;
using Coilrun.SessionEvent.Piggybank;
using Coilrun.Shop;
using Coilrun.Shop.UI;
using Coilrun.Skin;
using Ostrel.Statics;
using Samples.Coilrun.BoostItem;
using Samples.Coilrun.SessionEvent.Piggybank;

namespace Samples.Coilrun.Shop;

/// <summary>A shop in which nothing was bought yet.</summary>
internal static class SampleShop
{
    /// <summary>
    /// Reports Ready at once, so no pack waits for a store.
    /// </summary>
    public static PackViewContext Iap { get; } =
        new(static (_, setStatus) => setStatus(EPurchaseStatus.Ready), static (_, _) => { }, static () => { }, Bank(PiggybankModel.EStateType.PurchaseTime));

    /// <summary>
    /// Makes a new bank with one piggy on each call of the function, not when the entry is built.
    /// </summary>
    public static PiggybankEntry Bank(PiggybankModel.EStateType state) =>
        new(() => SampleBanks.Of(state, 1, EPiggybankPurchaseType.IAP), static () => { });

    public static ShopPackages Load()
    {
        // Both managers are initialised before the packages are built from the tables.
        SkinManager.Instance.Init();
        FeedManager.Instance.Init();
        return new ShopPackages(
            DataBase.GetValuesToList<ShopIapData>(DataBase.TYPE_BY.ID), DataBase.GetValuesToList<ShopIgpData>(DataBase.TYPE_BY.ID));
    }

    /// <summary>
    /// Loads everything anew on each call. The product must exist, as the mark only silences the
    /// null warning.
    /// </summary>
    public static BaseIapPackage Find(EProductName product) => Load().GetIapPackage(product)!;

    public static ShopViewContext Open()
    {
        var packages = Load();
        return new ShopViewContext
        {
            GetIapPackages = packages.GetIapPackages,
            Iap = Iap,
            GetIgpPackages = packages.GetIgpPackages,
            OnClickPurchaseIgp = static _ => { },
            BoostItemBuffDatas = BoostItemViewSample.Buffs,
            HasBoosts = static () => true,
            AreBoostsOpen = static () => true,
            IsVip = static () => false,
            GetDailyGem = static () => new DailyGemOffer(false, 5, 3, 3),
            TakeDailyGem = static (_, _) => { },
        };
    }
}
