using Engine;

namespace Ostrel.Analytics.Session;

/// <summary>How long and how often the game is used. Each start, and each return after five minutes, begins a session.</summary>
public static class SessionTimeTracker
{
    private static TimeTracker? Running => Host.Current.Get<Holder>().Tracker;

    private static ref readonly SessionData Data => ref
        (Running ?? throw new InvalidOperationException("SessionTimeTracker instance has not been initialized.")).Data;

    public static void Initialize() =>
        Host.Current.Get<Holder>().Tracker ??= new SceneObject("SessionTimeTracker").Add<TimeTracker>();

    public static void Pause() => Running?.IsPaused = true;

    public static void Resume() => Running?.IsPaused = false;

    public static void Quit() => Running?.Quit();

    /// <summary>Sessions of this day.</summary>
    public static int GetSessionCount() => Data.SessionCount;

    public static double GetTotalPlayTimeSeconds() => Data.TotalPlayTime.TotalSeconds;

    public static double GetUserTotalPlayTimeSeconds() => Data.UserTotalPlayTime.TotalSeconds;

    public static double GetTodayPlayTimeSeconds() => Data.TodayPlayTime.TotalSeconds;

    /// <summary>In this session.</summary>
    public static double GetElapsedTimeSeconds() => Data.ElapsedTime.TotalSeconds;

    /// <summary>In UTC.</summary>
    public static DateTime GetSessionStartTimeDateTime() => Data.SessionStartTime;

    private sealed class Holder
    {
        public TimeTracker? Tracker { get; set; }
    }
}
