using System.Diagnostics;
using Coilrun;
using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Engine;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Soak.Visits;
using Soak.Watching;

namespace Soak;

/// <summary>A player's course through many matches: the program ends and starts again, hours or months go by.</summary>
internal sealed class Life(SoakOptions options, Findings findings, Display display) : IDisposable
{
    private const int MinuteMatches = 13;
    private const int FirstMinuteMatches = 10; // show what each of them leaves behind
    private const double MinuteSpeed = 10;
    private const int VisitInterval = 3; // matches
    private const int ComparedMatch = 20;
    private const float Settling = 3; // seconds in which what he won flies to its button
    private const int MostBrokenStarts = 3; // one after the other

    // Winter is near.
    private static readonly DateTime Begin = new(2026, 11, 28, 16, 0, 0, DateTimeKind.Utc);

    private readonly Chance _chance = new(options.Seed);
    private readonly IReadOnlyList<IWatch> _watches = Watches.MakeAll();
    private readonly ShownViews _views = new();
    private readonly Trace? _trace = options.Trace is { } path ? new Trace(path) : null;
    private readonly Stopwatch _time = Stopwatch.StartNew();
    private string _folder = Directory.CreateTempSubdirectory("soak-").FullName;
    private DateTime _now = Begin;
    private int _starts;
    private long _megabytes;

    /// <summary>Views that have never shown, though something leads to them.</summary>
    public IReadOnlyList<string> Unseen { get; private set; } = [];

    private bool IsOver => display.IsClosed
        || (options.Hours is { } hours ? _time.Elapsed.TotalHours >= hours : findings.Match >= MinuteMatches);

    public void Play()
    {
        var course = new Course(_chance);
        var visitor = new Visitor(new Chance(_chance.Range(1, int.MaxValue)), _views);
        for (int brokenStarts = 0; brokenStarts < MostBrokenStarts && !IsOver;)
        {
            int before = findings.Match;
            var sitting = course.Next(_now, options.Hours is null ? MinuteSpeed : null);
            if (options.Hours is null && _starts == 0) sitting = sitting with { Matches = FirstMinuteMatches, IsVeteran = true, Store = "" };
            Play(sitting, visitor);
            brokenStarts = findings.Match > before ? 0 : brokenStarts + 1;
        }
    }

    public override string ToString() =>
        $"{findings.Match} matches, {_starts} starts, {_views.Count} screens, {(_megabytes > 0 ? $"{_megabytes} MB after match {ComparedMatch}, " : "")}{MeasureMemory()} MB at the end";

    public void Dispose()
    {
        _trace?.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    private static long MeasureMemory()
    {
        GC.Collect();
        return Environment.WorkingSet / 1_000_000;
    }

    // Everything is open for him, he can pay for much, and of the skins he lacks only the better ones.
    private static void MakeVeteran()
    {
        var stages = UserDataManager.Stage;
        stages.SetStage_Cheat(Math.Max(12, stages.StageNumber));
        stages.SetTotalAttemptCount_Cheat(Math.Max(60, stages.TotalAttempt));
        foreach (var skin in SkinManager.Instance.GetAllSkinItems())
            if (skin.Grade < ESkinGrade.Epic) SkinShopManager.Instance.PurchaseSkin(skin.ID, equip: false);
        UserDataManager.Achievement.AddAchievementPoints(2_000);
        UserDataManager.Wallet.UpdateCoin(200_000, new SourceInfo(ECurrencySource.Etc));
        UserDataManager.Wallet.UpdateGem(5_000, new SourceInfo(ECurrencySource.Etc));
        // The lobby still greets a new player.
        GameFlowManager.Instance.EnterLobby(skipProgressReward: true);
    }

    private void Play(Sitting sitting, Visitor visitor)
    {
        Console.WriteLine($"Start {++_starts}, after match {findings.Match}: {sitting}");
        using var game = new Game(sitting, _folder, findings, display, _views, _trace);
        try
        {
            game.Open();
            if (sitting.IsVeteran) MakeVeteran();
            foreach (var watch in _watches) watch.OnStart(game.Run);
            game.ComeHome();
            for (int match = 0; match < sitting.Matches && !IsOver; match++) PlayMatch(game, visitor);
            // It ends wherever he happens to be then.
            game.Start();
            game.Run.Run(sitting.Rest);
        }
        catch (Exception e)
        {
            game.Tell(e is StuckException ? e.Message : e.ToString());
        }

        _now = game.Run.Host.Clock.UtcNow;
        Unseen = [.. _views.FindUnseen(game.Run.Host)];
        if (sitting.IsKilled) Kill(game);
        else game.Run.Host.Quit();
    }

    private void PlayMatch(Game game, Visitor visitor)
    {
        findings.Match++;
        bool isVisit = findings.Match % VisitInterval == 0;
        game.PlayMatch(isVisit ? null : visitor);
        game.Run.Run(Settling);
        // A race may have ended meanwhile, which shows at once.
        game.ComeHome();
        foreach (string finding in _watches.SelectMany(watch => watch.FindAtHome(game.Run))) game.Tell(finding);
        if (findings.Match == ComparedMatch) _megabytes = MeasureMemory();
        if (!isVisit) return;
        game.LetVisit(visitor);
        game.ComeHome();
    }

    // What it would still have saved is lost.
    private void Kill(Game game)
    {
        string left = Directory.CreateTempSubdirectory("soak-").FullName;
        game.Run.CopyData(left);
        game.Dispose();
        Directory.Delete(_folder, recursive: true);
        _folder = left;
    }
}
