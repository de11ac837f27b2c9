/*
 * Looks up the table rows of a step and carries out those whose comparison with a value from the
 * player's stage data holds. Invoke reads and compares, Run picks the action, and the helpers
 * answer false through Refuse when a step may not happen. That false travels back to Invoke and
 * cuts off the remaining rows, so their order in the table decides what still happens.
 */
using Coilrun.Lobby;
using Coilrun.UserData;
using Ostrel.Ads.Intervals;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun;

/// <summary>What the tables attach to the steps of the game's course, such as the question for a review.</summary>
public static class FlowEvents
{
    private static readonly LogClassPrinter Printer = new("GameFlowManager", "#222222");

    /// <summary>Runs the rows of a step whose condition holds, in their order. A refused one ends it.</summary>
    public static void Invoke(EFlowType type)
    {
        var stage = UserDataManager.Stage;
        var rows = DataBase.GetValues<FlowEventData>(DataBase.TYPE_BY.ID).Where(row => row.FlowType == type).ToList();
        // Only logged; the loop below then has nothing to do.
        if (rows.Count == 0) Printer.Log("Invoke", $"STOP. 찾지 못함. type: {type}");
        foreach (var row in rows)
        {
            int value = stage.GetValue(row.ConditionType);
            string condition = $"{value} {StageModel.GetOperation(row.ComparisonType)} {row.factor}";
            Printer.Log("Invoke", $"FlowEvent - FlowType : {type} EventType : {row.EventType} [{condition}]");
            // A row whose condition fails is skipped and the next one is tried. Only a false from
            // Run ends the step.
            if (StageModel.IsCorrect(row.ComparisonType, value, row.factor) && !Run(row.EventType, value)) return;
        }
    }

    /// <param name="type">What is to happen.</param>
    /// <param name="value">Of the player, as the row compares it.</param>
    private static bool Run(EFlowEventType type, int value)
    {
        switch (type)
        {
            case EFlowEventType.AppOpen:
                return ShowAppOpenAds();
            case EFlowEventType.AppReview:
                InappReview.Show();
                return true;
            case EFlowEventType.Banner:
                return ShowBanner();
            case EFlowEventType.End_Interstiatial:
                // The value that the row compared is used again as the count for the remote
                // limits, so the row's ConditionType decides what they measure.
                return ShowEndInterstitial(value);
            case EFlowEventType.Idle_Interstitial:
                LobbyManager.Instance.ShowIdleInterstitial();
                return true;
            case EFlowEventType.Mode_Interstitial:
                if (User.NoAds) return Refuse("ShowModeInterstitial", "NoAds로 인해 모드 인터스티셜을 시청하지 않습니다.");
                // Without a field nothing is shown, yet the rows go on.
                GameFlowManager.Instance.FieldManager?.ShowModeInterstitial();
                return true;
            default:
                Printer.Log("Invoke", $"{type} is not available");
                return true;
        }
    }

    // From now on the loading screen may show one.
    private static bool ShowAppOpenAds()
    {
        // Only the first run sets and saves the flag. Later ones are refused, which also drops the
        // rows behind this one.
        if (User.IsOnOpenAppAds) return Refuse("ShowAppOpenAds", "이미 앱오픈 광고를 시청했습니다.");
        User.IsOnOpenAppAds = true;
        User.Save();
        return true;
    }

    private static bool ShowBanner()
    {
        if (User.NoAds) return Refuse("ShowBanner", "NoAds로 인해 배너를 끕니다.");
        AdsHelper.Banner.Load(EBannerPosition.Bottom);
        AdsHelper.Banner.Show();
        return true;
    }

    private static bool ShowEndInterstitial(int value)
    {
        const string Name = "ShowEndInterstitial";
        int least = RemoteConfig.IS_ATTEMPT.RemoteConfigAsInt(), leastOnStage = RemoteConfig.IS_STAGE_ATTEMPT.RemoteConfigAsInt();
        // Both limits must be reached, so the higher one decides: with 3 and 5, a value of 4
        // passes here and fails on the next line.
        if (value < least) return Refuse(Name, $"시도 횟수 조건이 충족되지 않아 시청하지 않습니다. {least} > {value}");
        if (value < leastOnStage) return Refuse(Name, $"첫 IS 등장 조건이 충족되지 않아 시청하지 않습니다. {leastOnStage} > {value}");
        if (!AdsHelper.Interstitial.IsAdReady) return Refuse(Name, "광고 준비가 안됨");
        if (!DynamicIntervalManager.Instance.IsIntervalOver) return Refuse(Name, "아직 인터벌이 남아있습니다.");
        Printer.Log(Name, "광고 노출 시도");
        AdsHelper.Interstitial.Show(EInterstitialPlacement.TimeAttack_End, static () =>
        {
            // The interval moves on in the callback, not when the ad is requested.
            DynamicIntervalManager.Instance.MoveNextInterval();
            Printer.Log(Name, "광고 노출 종료");
        });
        return true;
    }

    /// <summary>
    /// Logs and answers false in one expression, so that each check above fits in a single return.
    /// </summary>
    private static bool Refuse(string function, string reason)
    {
        Printer.Log(function, reason);
        return false;
    }
}
