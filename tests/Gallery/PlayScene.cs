using System.Globalization;
using Coilrun.UserData;
using Engine;
using Engine.Device;
using Players;
using Services.RemoteConfiguration;

namespace Gallery;

/// <summary>A moment of the real game, played up to there by a simulated player.</summary>
internal static class PlayScene
{
    // What is no step: it differs from the start.
    private static readonly (string Form, string Help)[] Settings =
    [
        ("KEY=VALUE", "a remote setting"),
        ("seed=NUMBER", "lets chance fall differently"),
        ("now=2026-12-24", "another day"),
        ("ADS=rewarded=fails", "what goes wrong with ads"),
        ("guided=1", "the lobby leads him to new tabs"),
        ("careless=1", "he looks up seldom, and dies sooner"),
        ("matches=NUMBER", "that he has played before"),
    ];

    /// <summary>What can be written behind stage and seconds, a line each.</summary>
    public static string Help { get; } = string.Join(
        '\n',
        Settings.Concat(PlaySteps.AtHome.Concat(PlaySteps.Then).Select(static step => (step.Form, step.Help)))
            .Select(static line => $"      {line.Form,-43} {line.Help}"));

    /// <param name="words">
    /// The stage, the seconds since the start button was pressed (0 stays in the lobby), and any of <see cref="Help"/>, in any order.
    /// </param>
    /// <param name="machine">The device that it runs on.</param>
    public static Host Open(string[] words, IMachine machine)
    {
        int stage = int.Parse(words[0], CultureInfo.InvariantCulture);
        double seconds = double.Parse(words[1], CultureInfo.InvariantCulture);
        var wishes = words.Skip(2).Select(static word => word.Split('=', 2)).ToDictionary(static pair => pair[0], static pair => pair[1]);
        var pilot = wishes.Remove("careless") ? Pilot.Careless(stage) : Pilot.Good(stage);
        bool isGuided = wishes.Remove("guided");
        int seed = wishes.Remove("seed", out string? chance) ? int.Parse(chance, CultureInfo.InvariantCulture) : stage;
        DateTime? now = wishes.Remove("now", out string? date) ? DateTime.Parse(date, CultureInfo.InvariantCulture) : null;
        wishes.Remove("ADS", out string? adFaults);
        wishes.Remove("matches", out string? matches);
        var atHome = Take(PlaySteps.AtHome, wishes);
        var then = Take(PlaySteps.Then, wishes);

        IReadOnlyDictionary<string, string> remote = wishes;
        if (now is { } today) new DailyConfiguration(new KnownConfiguration(wishes), today).Fetch(all => remote = all);
        var run = new GameRun(
            seed, remote: remote, machine: machine, start: now, adFaults: adFaults ?? "", isDrawn: true, isGuided: isGuided,
            hasCoinsAtHome: true);
        if (matches is not null) UserDataManager.Stage.SetTotalAttemptCount_Cheat(int.Parse(matches, CultureInfo.InvariantCulture));
        if (isGuided) PlaySteps.ComeHome(run, 6);
        else if (stage > 1 || matches is not null) run.GoToStage(stage);
        run.Run(2);
        foreach (var step in atHome) step(run);
        if (seconds > 0) Play(run, pilot, seconds);
        foreach (var step in then) step(run);
        foreach (string error in run.Errors) Console.Error.WriteLine(error);
        return run.Host;
    }

    // In the order of the table. What is left in the end are remote settings.
    private static List<Action<GameRun>> Take(IEnumerable<PlayStep> steps, Dictionary<string, string> wishes)
    {
        var taken = new List<Action<GameRun>>();
        foreach (var step in steps)
            if (wishes.Remove(step.Name, out string? value)) taken.Add(run => step.Do(run, value.Split('+')));
        return taken;
    }

    private static void Play(GameRun run, Pilot pilot, double seconds)
    {
        run.StartMatch();
        for (double end = run.Host.Clock.Time + seconds; run.Host.Clock.Time < end;)
        {
            pilot.Steer(run);
            run.Host.Step(1 / 60.0);
        }
    }
}
