/*
 * Passes user level starts and ends through the base class's FanOut to a single adapter, the one
 * for attribution.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class UserLevelEventSender() : BaseEventSender<UserLevelEventAdapter>("AnalyticsV3.UserLevelEvent.Sender"), IUserLevelEventSender
{
    public void Start(int level) => FanOut($"level: {level}", level, static (adapter, level) => adapter.Start(level));

    /// <summary>
    /// The tuple carries all three values, so the static lambda captures nothing.
    /// </summary>
    public void End(int level, bool isSuccess, int score) => FanOut(
        $"level: {level},  isSuccess: {isSuccess},  score: {score}",
        (level, isSuccess, score),
        static (adapter, call) => adapter.End(call.level, call.isSuccess, call.score));

    protected override void TryAppendAdapters() => Append(new UserLevelEventAdapter_Attribution());
}
