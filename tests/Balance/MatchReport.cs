using Coilrun;
using Coilrun.UserData;
using Ostrel.Statics;
using Players;

namespace Balance;

/// <summary>What became of one simulated match.</summary>
internal sealed record MatchReport(EEnd End, int Level, int BossLevel, int Kills, MatchNotes Notes)
{
    public static MatchReport Play(int stage, int seed, Pilot? pilot)
    {
        using var run = new GameRun(seed);
        if (stage > 1) run.GoToStage(stage);

        var match = run.Match!;
        var watch = new MatchWatch(run.Host, match);
        run.Press("BTN_TapToStart");
        run.RunUntil(
            () =>
            {
                pilot?.Steer(run);
                watch.Look();
                return match.Outcome is not null;
            },
            600);
        var end = match.Outcome!.Reason switch
        {
            EGameOverReason.Success => EEnd.Won,
            EGameOverReason.Fail_By_Boss => EEnd.LostDuel,
            _ => EEnd.Died,
        };
        return new MatchReport(end, match.Player.BaseStat.Level, match.BossLevel, match.Player.KillCount, watch.Notes);
    }
}
