/*
 * Checks how play time and sessions are counted, stored and read again. Start makes a host on the
 * test's folder and clock and initializes the tracker; a second Start in a test therefore
 * continues from the file of the first. Time passes in two ways: the host's steps are play that
 * counts, while moving the clock's UtcStart is time away from the game.
 */
using System.Text.Json;
using Engine;
using Ostrel.Analytics.Session;

namespace Game.Tests.Ostrel.Core.AnalyticsCommon;

/// <summary>How long and how often somebody plays.</summary>
public sealed class SessionTests : IDisposable
{
    /// <summary>
    /// Ten minutes before midnight UTC, so that a few short jumps reach the next date.
    /// </summary>
    private static readonly DateTime Evening = new(2026, 3, 1, 23, 50, 0, DateTimeKind.Utc);

    /// <summary>
    /// The order matters too, as the file's fields are compared as a sequence.
    /// </summary>
    private static readonly string[] Fields =
    [
        "sessionStartTime", "elapsedTime", "sessionCount", "sessionId", "todayPlayTime", "totalPlayTime", "userTotalPlayTime",
        "currentDate", "lastSessionEndTime",
    ];

    private readonly string _folder = Directory.CreateTempSubdirectory("session-").FullName;
    private readonly SteppedDeviceClock _clock = new(Evening);

    private static int Sessions => SessionTimeTracker.GetSessionCount();

    private static double Elapsed => SessionTimeTracker.GetElapsedTimeSeconds();

    private static double Today => SessionTimeTracker.GetTodayPlayTimeSeconds();

    private static double Total => SessionTimeTracker.GetTotalPlayTimeSeconds();

    private string FilePath => Path.Combine(_folder, "session_data.json");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Each_stepped_second_counts_once_and_stands_in_the_file()
    {
        using (var host = Start())
        {
            host.Run(10);
            Assert.Equal((1, 10, 10), (Sessions, Elapsed, Total));
            // The 10 seconds in the pause do not count. 10 + 2.5 gives 12, because only whole
            // seconds do.
            host.Pause();
            host.Run(10);
            host.Resume();
            host.Run(2.5);
            Assert.Equal(12, Elapsed);
        }

        using var saved = JsonDocument.Parse(File.ReadAllText(FilePath));
        var session = saved.RootElement;
        Assert.Equal(Fields, session.EnumerateObject().Select(static field => field.Name));
        Assert.Equal("2026-03-01T23:50:00.0000000Z", session.GetProperty("sessionStartTime").GetString());
        Assert.Equal("00:00:12", session.GetProperty("elapsedTime").GetString());
        Assert.Equal("2026-03-01", session.GetProperty("currentDate").GetString());
        Assert.Equal(1, session.GetProperty("sessionCount").GetInt32());
    }

    /// <summary>
    /// After 4 minutes the session goes on and reaches 10 + 10 = 20 seconds. After 6 a second one
    /// begins and has just its own 10, so the limit lies between the two.
    /// </summary>
    [Theory]
    [InlineData(4, 1, 20)]
    [InlineData(6, 2, 10)]
    public void A_long_pause_ends_the_session(int minutes, int sessions, int elapsed)
    {
        using var host = Start();
        host.Run(10);
        _clock.UtcStart += TimeSpan.FromMinutes(minutes);
        host.Run(10);
        Assert.Equal((sessions, elapsed), (Sessions, Elapsed));
    }

    [Fact]
    public void A_day_begins_anew_at_midnight_and_its_sessions_with_the_next_start()
    {
        using (var host = Start())
        {
            host.Run(10);
            // The jumps lead to about 23:54, 23:58 and 0:02, each short enough not to end the
            // session. Only the last second falls on the new date, so today has 1 while the
            // session has 13.
            _clock.UtcStart = Evening + TimeSpan.FromMinutes(4);
            host.Run(1);
            _clock.UtcStart = Evening + TimeSpan.FromMinutes(8);
            host.Run(1);
            _clock.UtcStart = Evening + TimeSpan.FromMinutes(12);
            host.Run(1);
            Assert.Equal((1, 1, 13), (Sessions, Today, Elapsed));
        }

        // Although the date has changed, the session count goes on from the last run and grows by
        // one with each start.
        for (int start = 2; start <= 3; start++)
        {
            using var host = Start();
            Assert.Equal((start, 1, 13), (Sessions, Today, Total));
            SessionTimeTracker.Quit();
        }

        _clock.UtcStart += TimeSpan.FromDays(1);
        // A start on another date begins again at session 1, with no play time today.
        using (Start()) Assert.Equal((1, 0), (Sessions, Today));
    }

    /// <summary>Of a damaged file the version before counts, which is a second older.</summary>
    [Theory]
    [InlineData("\"userTotalPlayTime\": \"00:00:10\"", "\"userTotalPlayTime\": \"ten\"", 10, 0)]
    [InlineData("\"userTotalPlayTime\": \"00:00:10\"", "\"userTotalPlayTime\": [1, null]", 10, 0)]
    [InlineData("\"userTotalPlayTime\"", "\"somethingElse\"", 10, 0)]
    [InlineData("\"totalPlayTime\"", "\"somethingElse\"", 0, 10)]
    [InlineData("\"totalPlayTime\": \"00:00:10\"", "\"totalPlayTime\": \"ten\"", 9, 9)]
    [InlineData("\"sessionCount\": 1", "\"sessionCount\": null", 9, 9)]
    [InlineData("\"currentDate\": \"2026-03-01\"", "\"currentDate\": \"yesterday\"", 9, 9)]
    [InlineData("}", "", 9, 9)]
    public void What_a_file_lacks_is_nothing_and_what_it_garbles_is_damage(string field, string found, int total, int userTotal)
    {
        using (var host = Start())
        {
            host.Run(9);
            // Finishes the pending save, so that a file with 9 seconds exists before the one with
            // 10 replaces it. That earlier version is what the damaged rows fall back to.
            host.SlowWork.Finish();
            host.Run(1);
        }

        // The opening quote is part of the search, so "totalPlayTime" does not also match inside
        // "userTotalPlayTime". A missing total gives 0 beside an intact 10, while a garbled one
        // brings back 9 for both; a garbled user total only gives 0.
        File.WriteAllText(FilePath, File.ReadAllText(FilePath).Replace(field, found));
        using var _ = Start();
        Assert.Equal((total, userTotal), (Total, SessionTimeTracker.GetUserTotalPlayTimeSeconds()));
    }

    private Host Start()
    {
        // The host comes first, because Initialize is given no folder or clock of its own.
        var host = new Host(new HostOptions { FailuresStop = true, DataFolder = _folder, DeviceClock = _clock });
        SessionTimeTracker.Initialize();
        return host;
    }
}
