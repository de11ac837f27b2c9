using System.Globalization;
using Coilrun.BoostItem;
using Coilrun.Lobby;
using Coilrun.Mission;
using Ostrel.Statics;
using Players;

namespace Benchmarks;

/// <summary>What stands before the first match of somebody's evening, and between one match and the next.</summary>
internal static class EveningMatches
{
    // Levels more than the boss has, at the end of each match.
    private static readonly int[] Ahead = [-1, -1, 0, 0, -1, 0];
    private static readonly Dictionary<string, string> Remote = new() { [RemoteConfig.AB_P_T] = "1" };

    /// <param name="games">Folders of saved games, each named after its evening as Balance keeps them.</param>
    public static void Print(string[] games)
    {
        foreach (string game in games)
        {
            var (hasty, calm) = (Play(game, isHasty: true), Play(game, isHasty: false));
            Console.WriteLine($"{game}: buttons, seconds of who presses on meanwhile, seconds of who doesn't");
            foreach (var (name, (one, other)) in hasty.Keys.Zip(hasty.Values.Zip(calm.Values)))
            {
                var way = one.Presses.Select(static press => string.Create(CultureInfo.InvariantCulture, $"{press.Button} {press.Seconds:F1}"));
                Console.WriteLine(string.Create(
                    CultureInfo.InvariantCulture, $"  {name,-12}{one.Presses.Count,4}{one.Seconds,6:F1}{other.Seconds,6:F1}  {string.Join(", ", way)}"));
            }
        }
    }

    private static Dictionary<string, QuickHand> Play(string game, bool isHasty)
    {
        var saved = SavedGame.Open(game);
        using var files = saved.Copy();
        ComeHome(files.Path, saved.Evening.AddDays(-1));
        using var run = new GameRun(dataFolder: files.Path, remote: Remote, start: saved.Evening, isGuided: true);
        var ways = new Dictionary<string, QuickHand> { ["first match"] = GoOn(run, isHasty) };
        foreach (int ahead in Ahead)
        {
            Duel(run, ahead);
            // A rival or the boss may have decided it before.
            bool isWon = run.Match!.Outcome!.Reason == EGameOverReason.Success;
            ways[$"{ways.Count} {(isWon ? "won" : "lost")}"] = GoOn(run, isHasty);
        }

        return ways;
    }

    // Whoever simulated him never came home: all that has opened since his first day would greet him at once.
    private static void ComeHome(string folder, DateTime evening)
    {
        using var run = new GameRun(dataFolder: folder, remote: Remote, start: evening, isGuided: true);
        BoostItemManager.SkipOnboardingForCheat();
        MissionManager.Instance.SkipOnboardingForCheat();
        for (int match = 1; match <= 3; match++)
        {
            GoOn(run, isHasty: true);
            Duel(run, ahead: -1);
        }

        new QuickHand(run, isHasty: true).GoOn(static () => LobbyManager.Instance.IsQuiet);
        run.Host.Quit();
    }

    private static void Duel(GameRun run, int ahead)
    {
        var match = run.Match!;
        // Nobody is to end it before its time.
        match.Player.SetLevel(match.BossLevel * 2);
        run.RunUntil(
            () =>
            {
                run.Steer(null);
                return match.Progress >= 0.5;
            },
            60);
        run.Duel(ahead);
    }

    private static QuickHand GoOn(GameRun run, bool isHasty)
    {
        var hand = new QuickHand(run, isHasty);
        hand.GoOn(() => run.Match is { Progress: > 0, Outcome: null });
        return hand;
    }
}
