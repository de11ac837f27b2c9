/*
 * Holds the skins and feed skins that come with the membership, lists them as rewards and grants
 * them when the purchase is applied. Coins and gems are left to the base classes.
 */
using Coilrun.GlobalReward;
using Ostrel.Statics;

namespace Coilrun.Shop;

/// <summary>What makes the player a VIP.</summary>
public sealed class IapSubscriptionPackage(ShopIapData row, ActiveTimer? activeChecker) : BaseIapPackage(row, activeChecker)
{
    /// <summary>The share of a match's coins that a VIP gets on top.</summary>
    public const float MONTHLY_VIP_IN_GAME_REWARD_COIN_BONUS = 0.2f;

    /// <summary>
    /// Not being Consumable makes IsLasting true, so ApplyLasting records the product as owned
    /// before it calls OnApplyPackage.
    /// </summary>
    public override EProductCategory CategoryEnum => EProductCategory.Subscription;

    public int[] SubscriptionSkins { get; } = row.SkinIds ?? [];

    public int[] SubscriptionFeedSkins { get; } = row.FeedSkinIds ?? [];

    public override List<GlobalRewardInst> RewardInstList_NoCurrency =>
    [
        .. SubscriptionSkins.Select(static id => GlobalRewardInst.CreateSkinReward(1, id)),
        .. SubscriptionFeedSkins.Select(static id => GlobalRewardInst.CreatFeedReward(1, id)),
    ];

    protected override void OnApplyPackage()
    {
        GrantSkins(SubscriptionSkins);
        GrantFeedSkins(SubscriptionFeedSkins);
    }
}
