/*
 * Hands stage starts and ends to AnalyticsEventHelper with all their values, the score included.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class StageEventAdapter_Analytics : StageEventAdapter
{
    public override void Start(int stage) => AnalyticsEventHelper.StartStage(stage);

    public override void End(int stage, bool isSuccess, int score) => AnalyticsEventHelper.EndStage(stage, isSuccess, score);
}
