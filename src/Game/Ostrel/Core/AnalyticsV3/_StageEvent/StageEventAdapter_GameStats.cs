/*
 * Reports stages to the game statistics service as progress.
 */
using Services.CustomEvents;

namespace Ostrel.Core.AnalyticsV3;

public sealed class StageEventAdapter_GameStats : StageEventAdapter
{
    public override void Start(int stage) => App.Services.GameStats.SendProgress(EProgressStatus.Started, $"{stage}");

    /// <summary>
    /// The score stays a number while the stage becomes text: losing stage 7 sends Failed and "7".
    /// </summary>
    public override void End(int stage, bool isSuccess, int score) => App.Services.GameStats.SendProgress(
        isSuccess ? EProgressStatus.Completed : EProgressStatus.Failed, $"{stage}", score);
}
