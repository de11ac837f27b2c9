/*
 * Checks when a race may start, how long it lasts, and what a changed clock or a switch does to
 * it. A test starts a host through RaceHost at a chosen time and drives the one race instance with
 * Begin, Play and ComeHome. Tests that go on after a restart hand the same temporary folder to
 * each Start, so what one host saved is what the next one finds. One host has to be disposed
 * before the next opens the folder.
 */
using Coilrun.SessionEvent.Restaurant;
using Coilrun.UserData;
using Ostrel.Statics;
using static Game.Tests.Coilrun.SessionEvent.Restaurant.RaceHost;

namespace Game.Tests.Coilrun.SessionEvent.Restaurant;

/// <summary>When races begin.</summary>
public sealed class RestaurantActiveManagerTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("race-");

    private static RestaurantEventManager Race => RestaurantEventManager.Instance;

    public void Dispose() => _folder.Delete(recursive: true);

    /// <summary>Whoever played before there were races needs no more matches than for any other race.</summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(50, 2)]
    public void The_first_race_waits_until_a_new_player_knows_the_game(int playedBefore, int needed)
    {
        using var host = Start();
        UserDataManager.Stage.SetTotalAttemptCount_Cheat(playedBefore);
        // Plays one match fewer than needed and is refused after each: from 0 earlier matches two
        // are refused and the third starts a race, from 50 one is refused and the second does.
        for (int match = 1; match < needed; match++)
        {
            Play();
            Assert.False(Race.TryStartLive());
        }

        Play();
        Assert.True(Race.TryStartLive());
    }

    /// <summary>After two races of a day only the next day brings another one.</summary>
    [Theory]
    [InlineData(1, 8, Pause - 1, false)]
    [InlineData(1, 8, Pause, true)]
    [InlineData(2, 8, Pause, false)]
    [InlineData(2, 8, 13.9 * 60, false)]
    [InlineData(2, 8, 14 * 60, true)]
    public void Between_two_races_is_a_pause_and_a_day_has_only_so_many(int races, int hour, double waited, bool isNext)
    {
        using var host = Start(time: TimeSpan.FromHours(hour));
        for (int race = 1; race <= races; race++)
        {
            // The pause stands only between races, so that after the last one nothing but the
            // waited minutes counts.
            if (race > 1) host.Step(Pause * Minute);
            Begin();
            host.Step(Duration * Minute);
            ComeHome(host);
            Assert.False(Race.IsLive);
        }

        host.Step(waited * Minute);
        // Three matches are as many as a new player needs, so a refusal here comes from the pause
        // or from the day and not from too little play. The last two rows lie six minutes apart,
        // and only the longer wait reaches the next day.
        for (int match = 0; match < 3; match++) Play();
        Assert.Equal(isNext, Race.TryStartLive());
    }

    /// <summary>Neither the day of the last race nor the pause after it lasts until the wrong date, and a race no longer than any.</summary>
    [Theory]
    [InlineData(1000)]
    [InlineData(5)]
    public void A_clock_that_was_wrong_for_a_while_ends_no_races(int days)
    {
        var wrong = TimeSpan.FromDays(days);
        // The race begins while the clock is days ahead. Back at the right time its end lies far
        // off, yet the time left is cut to one full duration.
        using (Start(_folder.FullName, wrong)) Begin();
        using (Start(_folder.FullName)) Assert.Equal(Duration, Race.GetStanding()!.TimeLeft);
        End(TimeSpan.FromMinutes(Duration));
        using (Start(_folder.FullName, wrong)) Begin();
        End(wrong + TimeSpan.FromMinutes(Duration));
        // The race before this one began and ended at the wrong date, which now lies in the
        // future. Neither its day nor its pause may hold up a new race.
        using (Start(_folder.FullName)) Begin();
        // This time only the end falls on the wrong date, and the race below must still be able to
        // begin.
        End(wrong);
        using (Start(_folder.FullName)) Begin();

        void End(TimeSpan time)
        {
            using var host = Start(_folder.FullName, time);
            ComeHome(host);
            Assert.False(Race.IsLive);
        }
    }

    [Fact]
    public void A_clock_that_is_put_back_ends_no_race_and_lets_none_last_longer()
    {
        // The race begins at minute 60. At 55 and 54 the time left stays at one duration instead
        // of growing by 5 or 6 minutes.
        using (Start(_folder.FullName, TimeSpan.FromMinutes(60))) Begin();
        foreach (int minute in new[] { 55, 54 })
        {
            using var host = Start(_folder.FullName, TimeSpan.FromMinutes(minute));
            Assert.Equal((true, Duration), (Race.IsLive, Race.GetStanding()!.TimeLeft));
        }

        using var later = Start(_folder.FullName, TimeSpan.FromMinutes(74));
        // The 20 minutes run from the earliest clock seen, 74 - 54. Counted from the start at 60
        // they would be only 14.
        Assert.Equal(Duration - 20, Race.GetStanding()!.TimeLeft);
    }

    [Fact]
    public void Switched_off_a_race_is_over_and_switched_on_it_begins_anew()
    {
        using (Start(_folder.FullName)) Begin();
        // Shows that a plain restart keeps the race, so it is the switch in the next start that
        // ends it.
        using (Start(_folder.FullName)) Assert.True(Race.IsLive);
        using (Start(_folder.FullName, default, (RemoteConfig.E_O_EAT_ON, 0))) Assert.False(Race.IsLive);
        using var host = Start(_folder.FullName);
        // With the switch back on, the old race stays over, and no new one starts before the
        // player has played again.
        Assert.False(Race.IsLive || Race.TryStartLive());
    }
}
