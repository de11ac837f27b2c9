/*
 * Keeps the play times and the session count that SessionTimeTracker hands out. OnCreated loads
 * them and begins a session; from then on Update passes whole unpaused seconds to Count, which
 * adds them to each total and saves. The field _counted marks the point in unscaled time up to
 * which seconds are booked.
 */
using Engine;

namespace Ostrel.Analytics.Session;

/// <summary>Counts the seconds in which the game is in front of somebody, and saves each.</summary>
internal sealed class TimeTracker : Component
{
    private const double SessionTimeoutMinutes = 5;

    // Frames add up to a little less than a second.
    private const double Rounding = 0.001;

    private readonly PlainFile<SessionData> _file = new("session_data.json", "session data");
    private SessionData _data;
    private double _counted;
    private DateTime _lastTick;

    public ref readonly SessionData Data => ref _data;

    public bool IsPaused { get; set; }

    /// <summary>Ends the last session for good.</summary>
    public void Quit()
    {
        IsPaused = true;
        _data.LastSessionEndTime = Host.Clock.UtcNow;
        _file.Save(_data);
    }

    protected override void OnCreated()
    {
        SceneObject.KeepAcrossScenes();
        _data = _file.Load();
        (_counted, _lastTick) = (Host.Clock.UnscaledTime, Host.Clock.UtcNow);
        var today = DateOnly.FromDateTime(_lastTick);
        if (today != _data.CurrentDate) (_data.TodayPlayTime, _data.CurrentDate, _data.SessionCount) = (TimeSpan.Zero, today, 0);
        BeginSession(_lastTick);
    }

    protected override void Update()
    {
        // With _counted at 10 and the clock at 12.4, two seconds are booked and 0.4 stays for
        // later. While paused, _counted moves along with the clock, so the pause is never booked.
        double time = Host.Clock.UnscaledTime + Rounding;
        if (IsPaused) _counted += Host.Clock.UnscaledDeltaTime;
        else if (time >= _counted + 1) Count((int)(time - _counted));
    }

    private void Count(int seconds)
    {
        _counted += seconds;
        var now = Host.Clock.UtcNow;
        // A pause leaves _lastTick behind, so the first second after a long one begins a session.
        // This comes before the adding, so that second belongs to the new session.
        if (Math.Abs((now - _lastTick).TotalMinutes) > SessionTimeoutMinutes) BeginSession(now);
        _lastTick = now;
        var today = DateOnly.FromDateTime(now);
        if (today != _data.CurrentDate) (_data.TodayPlayTime, _data.CurrentDate) = (TimeSpan.Zero, today);
        var played = TimeSpan.FromSeconds(seconds);
        _data.ElapsedTime += played;
        _data.TodayPlayTime += played;
        _data.TotalPlayTime += played;
        _data.UserTotalPlayTime += played;
        _file.Save(_data);
    }

    private void BeginSession(DateTime now)
    {
        _data.SessionStartTime = now;
        _data.ElapsedTime = TimeSpan.Zero;
        _data.SessionCount++;
    }
}
