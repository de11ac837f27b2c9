using Coilrun.UserData;
using Ostrel.Core;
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
        foreach (var row in DataBase.GetValues<FlowEventData>(DataBase.TYPE_BY.ID))
        {
            if (row.FlowType != type) continue;
            int value = stage.GetValue(row.ConditionType);
            string condition = $"{value} {StageModel.GetOperation(row.ComparisonType)} {row.factor}";
            Printer.Log("Invoke", $"FlowEvent - FlowType : {type} EventType : {row.EventType} [{condition}]");
            if (StageModel.IsCorrect(row.ComparisonType, value, row.factor) && !Run(row.EventType)) return;
        }
    }

    private static bool Run(EFlowEventType type)
    {
        switch (type)
        {
            case EFlowEventType.AppOpen when User.IsOnOpenAppAds:
                Printer.Log("ShowAppOpenAds", "이미 앱오픈 광고를 시청했습니다.");
                return false;
            case EFlowEventType.AppOpen:
                User.IsOnOpenAppAds = true;
                User.Save();
                return true;
            case EFlowEventType.AppReview:
                InappReview.Show();
                return true;
            default:
                // Everything else shows an advertisement, and nobody here has one to show.
                Printer.Log("Invoke", $"{type} is not available");
                return true;
        }
    }
}
