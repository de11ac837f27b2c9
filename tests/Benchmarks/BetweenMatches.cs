using System.Numerics;
using Coilrun.Lobby;
using Ostrel.AutoPlay;
using Players;

namespace Benchmarks;

/// <summary>On what a player spends the time between the end of a match and the next one.</summary>
internal static class BetweenMatches
{
    private const double Interval = 0.1; // seconds, between what a quick hand does
    private const int Matches = 3;

    // Nothing is to be pressed there, neither after a match nor at home.
    private static readonly Vector2 Free = new(540, 1150);

    public static void Print()
    {
        Console.WriteLine("seconds until the next match can start, and who presses all the time");
        foreach (bool isWon in new[] { false, true })
        {
            var (calm, hasty) = (Measure(isWon, isHasty: false), Measure(isWon, isHasty: true));
            Console.WriteLine(isWon ? "a victory" : "a defeat");
            foreach (string view in calm.Keys) Report.Show($"  {view}", "F1", calm[view], hasty.GetValueOrDefault(view));
            Report.Show("  all", "F1", calm.Values.Sum(), hasty.Values.Sum());
        }
    }

    // After the last of a few matches; the first ones open much that is new.
    private static Dictionary<string, double> Measure(bool isWon, bool isHasty)
    {
        using var run = new GameRun(remote: new Dictionary<string, string> { ["AB_P_T"] = "1" });
        var times = new Dictionary<string, double>();
        for (int count = 1; count <= Matches; count++)
        {
            run.StartMatch();
            run.Duel(isWon ? 0 : -1);
            times.Clear();
            for (bool isDown = false; !LobbyManager.Instance.IsQuiet; isDown = !isDown)
            {
                if (isHasty && isDown) run.Host.Pointer.Release(Free);
                else if (isHasty) run.Host.Pointer.Press(Free);
                string view = FindForemost(run);
                run.AutoPlay();
                run.Run(Interval);
                times[view] = times.GetValueOrDefault(view) + Interval;
            }
        }

        return times;
    }

    private static string FindForemost(GameRun run) => run.Host.FindActive<IAutoPlayable>()
        .Where(static view => view.IsActive()).MaxBy(static view => view.GetOrder())?.GetType().Name ?? "arena";
}
