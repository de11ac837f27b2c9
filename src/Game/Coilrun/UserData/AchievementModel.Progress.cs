/*
 * Maps an achievement event to the number that measures it and to the condition under which it is
 * open. GetProgress reads the number from whichever model or manager keeps it, so nothing is
 * stored here and a change is noticed only when the other half of the class asks again. There
 * CheckCompletion and IsClaimable hold the number against a row's condition_value, while Unlock
 * turns IsOpenAtStart into the first event locks. IsOpenAtStart has its own answer for the two
 * boost chances alone and passes the rest on to IsOpen.
 */
using Coilrun.AdBreak;
using Coilrun.Attendance;
using Coilrun.BoostItem;
using Coilrun.CustomShop;
using Coilrun.FeedShop;
using Coilrun.Mission;
using Coilrun.SkinShop;
using Coilrun.Talent;
using Ostrel.Statics;

namespace Coilrun.UserData;

/// <summary>Where the counts come from, and what must be open for them to grow.</summary>
public sealed partial class AchievementModel
{
    /// <summary>
    /// Events without an arm of their own fall through to the match counters, where one that isn't
    /// listed gives 0. A new event therefore needs an arm here or an entry in
    /// InGameStatisticsModel.Counters, or its steps are never reached. KillBoss is derived from the
    /// stage number: at stage 5 it gives 4.
    /// </summary>
    public static long GetProgress(EAchievementEvent eventType) => eventType switch
    {
        EAchievementEvent.PlayNormalMode => UserDataManager.Stage.TotalAttempt,
        EAchievementEvent.KillBoss => UserDataManager.Stage.StageNumber - 1,
        EAchievementEvent.Revive => UserDataManager.Analytics.TotalRevive,
        EAchievementEvent.UpgradeStartLevel => UserDataManager.Upgrade.Level,
        EAchievementEvent.UpgradeMoveSpeed => UserDataManager.Upgrade.Speed,
        EAchievementEvent.UpgradeItemPower => UserDataManager.Upgrade.Item,
        EAchievementEvent.ReceiveAttendanceReward => AttendanceManager.Instance.CumulativeDay,
        EAchievementEvent.GetSkin => SkinShopManager.Instance.HasSkinCount,
        EAchievementEvent.GetFeedSkin => FeedShopManager.Instance.HasFeedCount,
        EAchievementEvent.CompleteMissionChapter => MissionManager.Instance.CompletedChapterCount,
        EAchievementEvent.UpgradeTalent => TalentManager.Instance.TotalPurchasedCount,
        EAchievementEvent.WatchRewardedAd => UserDataManager.Analytics.TotalRVWatchCount,
        EAchievementEvent.GainCoin => UserDataManager.Wallet.Total_Coin_Get,
        EAchievementEvent.GainGem => UserDataManager.Wallet.Total_Gem_Get,
        EAchievementEvent.UseCoin => UserDataManager.Wallet.Total_Coin_Use,
        EAchievementEvent.UseGem => UserDataManager.Wallet.Total_Gem_Use,
        _ => UserDataManager.InGameStatistics.GetCount(eventType),
    };

    /// <summary>Whether the player can get on with it at all.</summary>
    public static bool IsOpen(EAchievementEvent eventType) => eventType switch
    {
        EAchievementEvent.UseEquippedItemLevel or EAchievementEvent.UseEquippedItemSpeed or EAchievementEvent.UseEquippedItemMagnet =>
            BoostItemManager.IsLive,
        EAchievementEvent.ReceiveAttendanceReward => AttendanceManager.Instance.IsLive,
        EAchievementEvent.GetFeedSkin => CustomShopManager.Instance.IsUnlocked(ECustomType.Feed),
        EAchievementEvent.UpgradeTalent => !TalentManager.Instance.NeedGuide,
        _ => true,
    };

    // Chances come on some days only. The page shows them all the same, but they don't call before the player has seen them there.
    private static bool IsOpenAtStart(EAchievementEvent eventType) => eventType switch
    {
        EAchievementEvent.UseBoostChanceFire or EAchievementEvent.UseBoostChanceIce => AdBreakManager.Instance.IsBoostChanceLive(),
        _ => IsOpen(eventType),
    };
}
