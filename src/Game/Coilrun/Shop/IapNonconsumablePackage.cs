/*
 * Turns a shop row into a lasting pack and grants its contents. The same four properties feed both
 * the list of rewards that is shown and OnApplyPackage, so a new kind of content must be added to
 * both.
 */
using Coilrun.GlobalReward;
using Coilrun.SeasonEvent.Christmas;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.Statics;

namespace Coilrun.Shop;

/// <summary>A pack that is bought once: skins, looks of feed, a game without ads, the pass of an event.</summary>
public sealed class IapNonconsumablePackage(ShopIapData row, ActiveTimer? activeChecker) : BaseIapPackage(row, activeChecker)
{
    public override EProductCategory CategoryEnum => EProductCategory.Nonconsumable;

    public bool IsNoAds { get; } = row.IsNoAds;

    public bool IsEventPass { get; } = row.IsEventPass;

    /// <summary>
    /// A row without skins gives an empty array, so the loops and Select below need no null check.
    /// </summary>
    public int[] NonconsumableSkins { get; } = row.SkinIds ?? [];

    public int[] NonconsumableFeedSkins { get; } = row.FeedSkinIds ?? [];

    public override List<GlobalRewardInst> RewardInstList_NoCurrency =>
    [
        .. IsNoAds ? [GlobalRewardInst.CreateNoAdsReward()] : Array.Empty<GlobalRewardInst>(),
        .. IsEventPass ? [GlobalRewardInst.CreateEventPassReward()] : Array.Empty<GlobalRewardInst>(),
        .. NonconsumableSkins.Select(static id => GlobalRewardInst.CreateSkinReward(1, id)),
        .. NonconsumableFeedSkins.Select(static id => GlobalRewardInst.CreatFeedReward(1, id)),
    ];

    /// <summary>
    /// ApplyLasting can also run this without coins and gems being granted, so neither belongs
    /// here.
    /// </summary>
    protected override void OnApplyPackage()
    {
        if (IsNoAds) EndAds();
        else Printer.Log("OnApplyPackage", "NoAds 포함하지 않은 상품 입니다.");
        if (IsEventPass)
        {
            Printer.Log("OnApplyPackage", "EventPass 상품입니다.");
            ChristmasEventManager.Instance.ApplyPassEffect();
        }

        // Skins are bought in the row's order, each with equip set, so the last id is the last to
        // be put on.
        GrantSkins(NonconsumableSkins);
        GrantFeedSkins(NonconsumableFeedSkins);
    }

    private static void EndAds()
    {
        AdsHelper.Banner.Hide();
        User.NoAds = true;
        User.Save();
        Printer.Log("OnApplyPackage", "NoAds 포함한 상품이므로 적용합니다.");
    }
}
