/*
 * Hands user level starts and ends to AttributionEventHelper; the score is dropped on the way.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class UserLevelEventAdapter_Attribution : UserLevelEventAdapter
{
    public override void Start(int level) => AttributionEventHelper.UserLevelStart(level);

    public override void End(int level, bool isSuccess, int score) => AttributionEventHelper.UserLevelEnd(level, isSuccess);
}
