/*
 * Hands stage starts and ends to AttributionEventHelper; the score is dropped on the way.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class StageEventAdapter_Attribution : StageEventAdapter
{
    public override void Start(int stage) => AttributionEventHelper.StageStart(stage);

    public override void End(int stage, bool isSuccess, int score) => AttributionEventHelper.StageEnd(stage, isSuccess);
}
