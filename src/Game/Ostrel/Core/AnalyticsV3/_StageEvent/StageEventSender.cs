/*
 * Turns each stage start or end into a call on the stage adapters, through the base class's
 * FanOut, with a text that describes it.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class StageEventSender() : BaseEventSender<StageEventAdapter>("AnalyticsV3.StageEvent.Sender"), IStageEventSender
{
    public void Start(int stage) => FanOut($"stage: {stage}", stage, static (adapter, stage) => adapter.Start(stage));

    /// <summary>
    /// The three values travel as one tuple, so that the static lambda needs to capture nothing.
    /// </summary>
    public void End(int stage, bool isSuccess, int score) => FanOut(
        $"stage: {stage},  isSuccess: {isSuccess},  score: {score}",
        (stage, isSuccess, score),
        static (adapter, call) => adapter.End(call.stage, call.isSuccess, call.score));

    protected override void TryAppendAdapters() => Append(
        new StageEventAdapter_Attribution(),
        new StageEventAdapter_CustomEvent(),
        new StageEventAdapter_GameStats(),
        new StageEventAdapter_Analytics());
}
