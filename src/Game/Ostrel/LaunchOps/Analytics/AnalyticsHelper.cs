using Coilrun;
using Coilrun.CoinReward;
using Coilrun.UserData;
using Ostrel.Core;
using Ostrel.Statics;

namespace Ostrel.LaunchOps.Analytics;

/// <summary>What the game reports of its players. Every event says how far the player has come.</summary>
public static partial class AnalyticsHelper
{
    private static Dictionary<string, object> GenerateCommonParams() => new()
    {
        ["PID"] = UserDataManager.UserDeviceId,
        ["UserGroup"] = CurrencyTestHelper.UserGroup,
        ["CalendarDay"] = PlayDaysTracker.CalenderDay,
        ["PlayDay"] = PlayDaysTracker.PlayDay,
        ["StageLevel"] = Math.Max(1, UserDataManager.Stage.StageNumber),
        ["StageAttemptCount"] = UserDataManager.Stage.StageAttempt,
        ["TotalAttemptCount"] = UserDataManager.Stage.TotalAttempt,
        ["StagePlaytime"] = (long)UserDataManager.Playtime.StagePlaytime,
        ["TotalPlaytime"] = (long)UserDataManager.Playtime.TotalPlayTime_Ingame,
        ["TotalISWatchCount"] = UserDataManager.Analytics.TotalISWatchCount,
        ["TotalRVWatchCount"] = UserDataManager.Analytics.TotalRVWatchCount,
        ["CurrentUpgradeLevel"] = UserDataManager.Upgrade.GetValue(EUpgradeType.Level) + 1,
        ["CurrentUpgradeSpeed"] = UserDataManager.Upgrade.GetValue(EUpgradeType.Speed) + 1,
        ["CurrentUpgradeItem"] = UserDataManager.Upgrade.GetValue(EUpgradeType.Item) + 1,
        ["isNoAdsActive"] = User.NoAds ? 1 : 0,
        ["ReserveCoins"] = UserDataManager.Wallet.Coin,
        ["ReserveGems"] = UserDataManager.Wallet.Gem,
    };

    private static void SendEvent(string eventName, Dictionary<string, object> values) =>
        App.Services.CustomEvents.Send(eventName, values.ToDictionary(static pair => pair.Key, static pair => $"{pair.Value}"));
}
