using Coilrun.SessionEvent.Restaurant;
using Coilrun.UserData;
using Ostrel.Statics;
using Players;

namespace Balance;

/// <summary>What became of one simulated match.</summary>
/// <param name="Place">Where he came.</param>
/// <param name="RacePoints">What he ate, as "Dev 'Ov Eza" counts it, before it is multiplied.</param>
/// <param name="Seconds">From his start to the decision.</param>
internal sealed record MatchReport(
    EEnd End, int Stage, int Level, int BossLevel, int Kills, int Place, int RacePoints, double Seconds, MatchNotes Notes)
{
    // However many matches and races he has behind him, and however recent the last one was.
    private static readonly Dictionary<string, string> AlwaysRace = new()
    {
        [RemoteConfig.E_O_EAT_ATTEMPT_FIRST] = "0",
        [RemoteConfig.E_O_EAT_ATTEMPT] = "0",
        [RemoteConfig.E_O_EAT_ON_COOL_TIME] = "0",
        [RemoteConfig.E_O_EAT_TRY_COUNT] = $"{int.MaxValue}",
    };

    public static MatchReport Play(Beginning beginning, int seed, Pilot? pilot)
    {
        using var files = beginning.Game?.Copy();
        using var run = new GameRun(seed, files?.Path, AlwaysRace, start: beginning.Game?.Evening);
        beginning.Prepare(run);
        int stage = UserDataManager.Stage.StageNumber;
        var match = run.Match!;
        var watch = new MatchWatch(run.Host, match);
        var race = RestaurantEventManager.Instance;
        race.TryStartLive();
        run.StartMatch(takesBoosts: true);
        double start = run.Host.Clock.Time;
        run.RunUntil(
            () =>
            {
                run.Steer(pilot);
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
        return new MatchReport(
            end, stage, match.Player.BaseStat.Level, match.BossLevel, match.Player.KillCount, match.PlayerRank,
            race.RankData.PlayerOnceScore, run.Host.Clock.Time - start, watch.Notes);
    }
}
