/*
 * Reports stages to the custom event service as progress in the "stage" environment.
 */
using Services.CustomEvents;

namespace Ostrel.Core.AnalyticsV3;

public sealed class StageEventAdapter_CustomEvent : StageEventAdapter
{
    private const string ENVIRONMENT = "stage";

    public override void Start(int stage) =>
        App.Services.CustomEvents.SendProgress(EProgressStatus.Started, ENVIRONMENT, $"{stage}");

    /// <summary>
    /// Numbers go as texts: stage 7 won with 1200 points sends Completed, "stage", "7", "1200".
    /// </summary>
    public override void End(int stage, bool isSuccess, int score) => App.Services.CustomEvents.SendProgress(
        isSuccess ? EProgressStatus.Completed : EProgressStatus.Failed, ENVIRONMENT, $"{stage}", $"{score}");
}
