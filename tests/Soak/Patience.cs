using Coilrun.UserData;
using Engine;
using Engine.UI;
using Players;

namespace Soak;

/// <summary>Notices when the game doesn't go on.</summary>
internal sealed class Patience
{
    private const double LongestWait = 60; // seconds, as a player waits them
    private const double LongestMatch = 600; // seconds of play
    private const int LookInterval = 30; // frames

    private readonly HashSet<string> _seen = [];
    private double? _matchStart;
    private double _lastNews;
    private int _frames;

    /// <summary>To be called after every frame.</summary>
    /// <exception cref="StuckException">It has taken too long.</exception>
    public void Look(GameRun run)
    {
        if (_frames++ % LookInterval != 0) return;
        if (run.Match is { Progress: > 0, Outcome: null } match)
        {
            _matchStart ??= run.Host.Clock.Time;
            if (run.Host.Clock.Time - _matchStart > LongestMatch) throw new StuckException("the match doesn't end");
            if (!match.IsPaused) _seen.Clear();
        }
        else
        {
            _matchStart = null;
        }

        // What has been there before is no news: a popup may come again and again.
        double now = run.Host.Clock.RealTime;
        if (_seen.Add(Describe(run.Host.Front))) _lastNews = now;
        else if (now - _lastNews > LongestWait) throw new StuckException($"nothing has changed for {LongestWait} s");
    }

    /// <summary>Somebody else plays now, who may see everything anew.</summary>
    public void Renew(GameRun run)
    {
        _seen.Clear();
        _lastNews = run.Host.Clock.RealTime;
    }

    private static string Describe(Host front)
    {
        var controls = front.Canvases.FindActive<Control>().Select(static control => control.IsUsable ? control.Name : $"({control.Name})");
        return $"{UserDataManager.Wallet.Coin} {UserDataManager.Wallet.Gem} {string.Join(' ', Screens.FromTop(front))} {string.Join(' ', controls)}";
    }
}
