namespace Ostrel.Core.AnalyticsV3;

/// <summary>Only writes into the log what a service would hear.</summary>
public sealed class StageEventAdapter_Dummy : StageEventAdapter
{
    public override void Start(int stage) => Note($"stage: {stage}");

    public override void End(int stage, bool isSuccess, int score) => Note($"stage: {stage},  isSuccess: {isSuccess},  score: {score}");
}
