/*
 * Plays scripted sessions of the game into a temporary folder, then checks the files left there
 * against each other and against the wallet. Play opens a GameRun through Open, hands it to the
 * script, quits and returns the unscaled seconds that passed. The sessions of one test share
 * _folder, so a later one goes on from what an earlier one saved, and attempt numbers run on
 * across them. The diary is read after the sessions have ended, and its lines are then put in
 * order, counted and summed up.
 */
using System.Globalization;
using System.Text.Json;
using Coilrun.UserData;
using Players;

namespace Game.Tests.Coilrun;

/// <summary>What can be learned of a player from the files that his game leaves, without any of its code.</summary>
public sealed class DiaryTests : IDisposable
{
    private static readonly DateTime Noon = new(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc);

    private readonly string _folder = Directory.CreateTempSubdirectory("diary-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>Twenty matches on one day. The window closes while a result shows, then in the middle of a match, then at home.</summary>
    [Fact]
    public void The_books_balance()
    {
        double played = Play(hour: 0, static run =>
        {
            // Six matches and a seventh that stops at its result make attempts 1 to 7. The next
            // session adds 8 to 13 and breaks off in 14, the last one plays 15 to 20.
            PlaySixMatches(run);
            PlayToResult(run, isWon: true);
        });
        played += Play(hour: 2, static run =>
        {
            PlaySixMatches(run);
            // Back from the fivefold speed that Open sets. The session ends soon after Progress
            // leaves 0, so attempt 14 has a start and no end.
            run.Host.Clock.TimeScale = 1;
            run.StartMatch();
            run.RunUntil(() => run.Match!.Progress > 0, 10);
        });
        played += Play(hour: 4, static run =>
        {
            // The snake at home picks up coins.
            long earned = UserDataManager.Wallet.Coin;
            run.RunUntil(() => UserDataManager.Wallet.Coin > earned, 60);
            PlaySixMatches(run);
        });

        AssertSessions(3, played);
        var lines = Diary.Read(_folder);
        AssertMatches(lines, unfinished: 14);
        Assert.Single(lines, static line => line.Name == "progression_STATUS");
        // The lines were read before this session opens, so nothing that it writes gets into the
        // sums. It is needed to load the saved wallet.
        using var next = Open(hour: 6);
        Assert.Equal(SumUp(lines, "Coins"), UserDataManager.Wallet.Coin);
        Assert.Equal(SumUp(lines, "Gems"), UserDataManager.Wallet.Gem);
    }

    [Fact]
    public void Each_stage_that_is_cleared_is_a_milestone()
    {
        Play(hour: 0, static run =>
        {
            foreach (bool isWon in new[] { true, false, true, true }) PlayMatch(run, isWon);
        });
        var lines = Diary.Read(_folder);
        // With the second one the first is told again, for those who came to it before it was counted.
        string[] all = ["1", "1", "2", "3"];
        Assert.Equal(all, Cleared("custom-events", "progress", "status", "Completed", "step"));
        Assert.Equal(all, Cleared("game-stats", "progress", "status", "Completed", "step"));
        Assert.Equal(all, Cleared("analytics", "level_end", "is_success", "1", "stage"));
        string[] attributed = [.. lines.Where(static line => line.Service == "attribution").Select(static line => line.Name)];
        Assert.Equal(attributed.Distinct(), attributed);

        // The order of the conditions matters: Values[key] is looked up only on lines of the right
        // service and name, as others need not have that key.
        IEnumerable<string> Cleared(string service, string name, string key, string value, string stage) => lines
            .Where(line => line.Service == service && line.Name == name && line.Values[key] == value)
            .Select(line => line.Values[stage]);
    }

    /// <summary>
    /// Compares order as well as number: around the unfinished attempt 14 the list must read
    /// Stage_End 13, Stage_Start 14, Stage_Start 15.
    /// </summary>
    private static void AssertMatches(List<DiaryLine> lines, int unfinished) => Assert.Equal(
        Enumerable.Range(1, 20).SelectMany(attempt => attempt == unfinished
            ? new[] { $"Stage_Start {attempt}" }
            : [$"Stage_Start {attempt}", $"Stage_End {attempt}"]),
        lines.Where(static line => line.Name is "Stage_Start" or "Stage_End")
            .Select(static line => $"{line.Name} {line.Number("TotalAttemptCount")}"));

    // Got less used, which is what each line says is there.
    private static long SumUp(List<DiaryLine> lines, string currency)
    {
        // Starts at zero, so the first line has to account for the whole balance it states. After
        // getting 100 and using 30, the lines must say 100 and then 70.
        long balance = 0;
        foreach (var line in lines.Where(static line => line.Name is "Currency_Get" or "Currency_Use"))
        {
            balance += line.Name == "Currency_Get" ? line.Number($"Get{currency}") : -line.Number($"Use{currency}");
            Assert.Equal(balance, line.Number($"Current{currency}"));
        }

        return balance;
    }

    private static void PlaySixMatches(GameRun run)
    {
        // Wins at 0 and 3, so each round goes win, loss, loss, win, loss, loss.
        for (int i = 0; i < 6; i++) PlayMatch(run, isWon: i % 3 == 0);
    }

    private static void PlayMatch(GameRun run, bool isWon)
    {
        PlayToResult(run, isWon);
        run.LeaveResult();
    }

    private static void PlayToResult(GameRun run, bool isWon)
    {
        run.StartMatch();
        // Needs the match that StartMatch made, since a loss is derived from its boss: at level 20
        // the argument is -19.
        run.Duel(isWon ? 0 : 1 - run.Match!.BossLevel);
        run.RunUntil(() => run.IsShown("BTN_TapToContinue"), 60);
    }

    private void AssertSessions(int count, double seconds)
    {
        using var file = JsonDocument.Parse(File.ReadAllText(Path.Combine(_folder, "session_data.json")));
        var session = file.RootElement;
        Assert.Equal(count, session.GetProperty("sessionCount").GetInt32());
        var counted = TimeSpan.Parse(session.GetProperty("totalPlayTime").GetString()!, CultureInfo.InvariantCulture);
        // Each session may lose up to a second in the file, but none may be added: three sessions
        // of 100 seconds may count as 297 to 300.
        Assert.InRange(counted.TotalSeconds, seconds - count, seconds);
    }

    /// <returns>The seconds until the window closed.</returns>
    private double Play(int hour, Action<GameRun> play)
    {
        using var run = Open(hour);
        play(run);
        run.Host.Quit();
        Assert.Empty(run.Errors);
        // Unscaled, so that the faster clock does not lengthen the time that is compared with
        // totalPlayTime.
        return run.Host.Clock.UnscaledTime;
    }

    private GameRun Open(int hour)
    {
        var run = new GameRun(
            dataFolder: _folder,
            remote: new Dictionary<string, string> { ["AB_P_T"] = "1" },
            start: Noon.AddHours(hour),
            hasCoinsAtHome: true);
        // Nobody looks at the results.
        run.Host.Clock.TimeScale = 5;
        return run;
    }
}
