namespace Ostrel.Core.AnalyticsV3;

/// <summary>Only writes into the log what a service would hear.</summary>
public sealed class UserLevelEventAdapter_Dummy : UserLevelEventAdapter
{
    public override void Start(int level) => Note($"level: {level}");

    public override void End(int level, bool isSuccess, int score) => Note($"level: {level},  isSuccess: {isSuccess},  score: {score}");
}
