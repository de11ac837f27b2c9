using Coilrun;
using Coilrun.Snake;
using Coilrun.UserData;
using Ostrel.Statics;
using Players;

namespace Balance;

/// <summary>What became of one simulated match.</summary>
/// <param name="Progress">The share of the match that the player lived to see.</param>
internal sealed record MatchReport(
    bool IsWon, float Progress, int Level, int BossLevel, int StrongestRival, int Kills, long Coins)
{
    public static MatchReport Play(int stage, int seed, Pilot pilot)
    {
        using var run = new GameRun(seed);
        if (stage > 1)
        {
            UserDataManager.Stage.SetStage_Cheat(stage);
            GameFlowManager.Instance.EnterLobby();
        }

        var match = run.Match!;
        run.Press("BTN_Start");
        float progress = 0;
        run.RunUntil(
            () =>
            {
                pilot.Steer(run);
                if (!match.Player.IsDead) progress = Math.Max(progress, match.Progress);
                return match.Outcome is not null;
            },
            600);
        int strongest = run.Host.FindAll<EnemySnake>().Max(enemy => enemy.BaseStat.Level);
        bool isWon = match.Outcome!.Reason == EGameOverReason.Success;
        return new MatchReport(
            isWon, progress, match.Player.BaseStat.Level, match.BossLevel, strongest, match.Player.KillCount, match.Outcome.Coin);
    }
}
