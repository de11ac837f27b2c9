/*
 * Tests the rules of the attendance calendar without any view: which day is due, what a missed day
 * costs and how damaged records are survived. GoTo sets the clock, Start builds a new model as a
 * fresh game start would, and Visit goes through the steps of the lobby and the board. Models
 * share nothing but the records saved in the host, so each Start also tests saving and loading.
 * Rewards are not granted but noted by value in _paid, and the values tell board, day and track
 * apart.
 */
using System.Globalization;
using System.Numerics;
using Coilrun.Attendance;
using Coilrun.UserData;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.Attendance;

/// <summary>Board 1 pays 11 on its first day, 12 on its second and so on, board 2 begins with 21. Its track pays after 2 and 4 days.</summary>
public sealed class AttendanceModelTests : IDisposable
{
    /// <summary>
    /// The seventh day has two rows, so claiming it pays 17 and 99 on board 1.
    /// </summary>
    private const int BonusOfLastDay = 99;

    private readonly SteppedDeviceClock _clock = new(new DateTime(2026, 6, 1));
    private readonly List<long> _paid = [];
    private readonly Host _host;

    /// <summary>
    /// The host comes first, since the tables and user data are set up within it. Board 1 has the
    /// track with days 2 and 4, and the next track pays only at day 50, far beyond these visits.
    /// </summary>
    public AttendanceModelTests()
    {
        _host = new Host(new HostOptions { DeviceClock = _clock, FailuresStop = true });
        UserDataManager.Init();
        DataBase.Parse<ATDWeeklyPanelData>("[{\"id\": \"row\"}," + string.Join(',', Enumerable.Range(1, 3).SelectMany(Board)) + "]");
        DataBase.Parse<ATDProgressPanelData>("""
            [{"id": "row"},
            {"id": 1, "group_id": 1, "reward_day": 2, "reward_type": 1, "reward_value": 102},
            {"id": 2, "group_id": 1, "reward_day": 4, "reward_type": 1, "reward_value": 104},
            {"id": 3, "group_id": 2, "reward_day": 50, "reward_type": 1, "reward_value": 250}]
            """);
    }

    public void Dispose() => _host.Dispose();

    /// <summary>Each visit is a day of June with its time. A star is a video against a missed day.</summary>
    [Theory]
    [InlineData("1 09:00, 1 20:00, 2 00:05, 2 23:55, 3 00:05", "11 12 13")]
    [InlineData("1 09:00, 2 09:00, 3 09:00, 4 09:00, 5 09:00, 6 09:00, 7 09:00, 7 21:00, 8 09:00, 8 21:00, 9 09:00", "11 12 13 14 15 16 17 99 21 22")]
    [InlineData("1 09:00, 2 09:00, 3 09:00, 5 15:30*, 6 08:00, 7 00:05, 8 23:00", "11 12 13 14 15 16 17 99")] // at half past three he saves his week
    [InlineData("1 09:00, 2 09:00, 3 09:00, 5 15:30, 6 08:00, 7 08:00", "11 12 13 21 22 23")]
    [InlineData("1 09:00, 3 09:00*, 4 09:00", "11 21 22")] // nothing saves the second day
    [InlineData("1 09:00, 2 09:00, 3 09:00, 4 09:00, 5 09:00, 6 09:00, 7 09:00, 9 09:00, 10 09:00", "11 12 13 14 15 16 17 99 11 12")]
    [InlineData("1 09:00, 2 04:00, 2 05:00, 3 04:59", "11 12", 5)]
    [InlineData("1 03:00, 1 05:00, 2 04:00, 2 06:00", "11 12", 5)] // the first day is still to come
    [InlineData("1 09:00, 2 09:00, 3 09:00, 5 03:00*, 5 06:00", "11 12 13 14 15", 5)]
    public void Who_comes_each_day_gets_it_once(string visits, string expected, int resetHour = 0)
    {
        DataBase.Parse<RemoteConfig>($$"""[{"key": "key"}, {"key": "DC_RESET_HOUR", "value": "{{resetHour}}"}]""");
        foreach (string visit in visits.Split(", "))
        {
            GoTo(visit.TrimEnd('*'));
            Visit(Start(), savesWeek: visit.EndsWith('*'));
        }

        // Track rewards are worth more than 100 and are left out here.
        Assert.Equal(expected, string.Join(' ', _paid.Where(static value => value < 100)));
    }

    /// <summary>What he was offered before midnight is his, and so is the next day.</summary>
    [Fact]
    public void A_board_that_lay_open_over_midnight_pays_yesterday_and_then_today()
    {
        GoTo("1 23:55");
        var model = Start();
        model.Open();
        GoTo("2 00:05");
        Assert.True(Claim(model));
        Assert.False(Claim(model));
        // The countdown still aims at the midnight that has passed, because the board was opened
        // before it. Negative time shows that a new day is waiting.
        Assert.True(AttendanceTimeTracker.GetTimeUntilMidnight() < TimeSpan.Zero);
        Assert.False(model.IsAbsent());

        Visit(model);
        // The second claim makes two days in total, which also releases the track's 102.
        Assert.Equal([11, 12, 102], _paid);
        Assert.Equal(TimeSpan.FromMinutes((24 * 60) - 5), AttendanceTimeTracker.GetTimeUntilMidnight());
        Assert.False(model.IsDue());
    }

    [Fact]
    public void The_last_reward_of_a_track_waits_for_who_left_before_it()
    {
        for (int day = 1; day <= 4; day++)
        {
            GoTo($"{day} 09:00");
            var model = Start();
            model.Open();
            Claim(model);
            // On the fourth day the player leaves with 104 unclaimed.
            if (day != 4) TakeProgress(model);
        }

        var next = Start();
        // The day's own reward is taken, so the track's alone makes the board due again.
        Assert.True(next.IsDue());
        next.Open();
        Assert.True(TakeProgress(next));
        Assert.False(next.IsDue());
        Assert.Equal([11, 12, 102, 13, 14, 104], _paid);
        next.Open();
        // Opening moves on to the second track. Its own count begins at 0, while the total of 4
        // days is kept.
        Assert.Equal((0, 50, 4), (next.ProgressReceiveDay, next.ProgressPanelModel.MaxReceiveDay, next.ProgressPanelModel.TotalDay));
    }

    [Theory]
    [InlineData("we_pa_sa_da", "{}")]
    [InlineData("we_pa_sa_da", """{"Group":2,"ReceiveDay":5}""")]
    [InlineData("we_pa_sa_da", """{"Group":2,"ReceiveDay":5,"ReceivedDays":null}""")]
    [InlineData("po_pa_sa_da", """{"Group":1,"CumulativeDay":3}""")]
    [InlineData("ATTStartAccessDateTime", "{}")]
    [InlineData("ATTStartAccessDateTime", """{"att_k_s_a":"yesterday"}""")]
    public void A_file_without_a_usable_record_gives_way_to_the_one_before(string name, string damage)
    {
        Visit(Start());
        GoTo("2 09:00");
        Visit(Start());
        string usable = FileSaveUtil.Load(name, true, true);
        // Saving the good record again makes it the one directly before the damaged one, and that
        // is what loading falls back to.
        FileSaveUtil.Save(name, usable, true, true);
        FileSaveUtil.Save(name, damage, true, true);

        GoTo("3 09:00");
        Visit(Start());
        // The third day pays 13. A lost record would have begun again at 11 or paid a day twice.
        Assert.Equal([11, 12, 102, 13], _paid);
    }

    [Theory]
    [InlineData("ATTStartAccessDateTime")]
    [InlineData("we_pa_sa_da")]
    [InlineData("po_pa_sa_da")]
    public void A_file_that_is_gone_keeps_nobody_from_today_s_reward(string name)
    {
        for (int day = 1; day <= 3; day++)
        {
            GoTo($"{day} 09:00");
            Visit(Start());
        }

        FileSaveUtil.Delete(name, true);
        GoTo("4 09:00");
        // Which reward comes depends on the record that was deleted, so the test asks only that
        // something is paid.
        int before = _paid.Count;
        Visit(Start());
        Assert.True(_paid.Count > before);
    }

    /// <summary>
    /// The records name a group that the tables do not have, or one that is finished with no group
    /// after it. The groups for recycling are set to 78, which does not exist either, so the first
    /// group is all that remains.
    /// </summary>
    [Theory]
    [InlineData("we_pa_sa_da", """{"Group":77,"ReceiveDay":1,"ReceivedDays":[]}""")]
    [InlineData("we_pa_sa_da", """{"Group":3,"ReceiveDay":8,"ReceivedDays":[1]}""")]
    [InlineData("po_pa_sa_da", """{"Group":77,"CumulativeDay":0,"ReceivedDays":[]}""")]
    [InlineData("po_pa_sa_da", """{"Group":2,"CumulativeDay":50,"ReceivedDays":[50]}""")]
    public void Where_the_tables_lack_a_board_or_track_the_first_comes(string name, string saved)
    {
        DataBase.Parse<RemoteConfig>("""
            [{"key": "key"}, {"key": "ATD_SHOT_RECYCLE_GROUP", "value": "78"}, {"key": "ATD_LONG_RECYCLE_GROUP", "value": "78"}]
            """);
        FileSaveUtil.Save(name, saved, true, true);
        var errors = _host.Lines(ELogKind.Error);
        Visit(Start());
        Visit(Start());
        // The second start finds a usable record saved by the first, so the error is not repeated,
        // and the same day pays nothing more.
        Assert.Single(errors);
        Assert.Equal([11], _paid);
    }

    private static IEnumerable<string> Board(int group)
    {
        for (int day = 1; day <= 7; day++) yield return Row(group, day, (group * 10) + day);
        yield return Row(group, 7, BonusOfLastDay);
    }

    /// <summary>
    /// The id is built from group, day and value, which keeps the two rows of day 7 apart: 1717 and
    /// 1799 on board 1.
    /// </summary>
    private static string Row(int group, int day, int value) => $$"""
        {"id": {{(group * 1000) + (day * 100) + value}}, "group_id": {{group}}, "reward_day": {{day}}, "reward_type": 1, "reward_value": {{value}}, "can_defense": {{(day > 2 ? "true" : "false")}}}
        """;

    /// <summary>
    /// Claims the current day if the model allows it and tells whether it did. ReceiveWeeklyReward
    /// is called only after that check, as a button would be shown only then.
    /// </summary>
    private static bool Claim(AttendanceModel model)
    {
        if (!model.CanClaimWeeklyReward(model.WeeklyReceiveDay)) return false;
        model.ReceiveWeeklyReward(Vector3.Zero, false, ERewardedPlacement.Unknown, static () => { });
        return true;
    }

    private static bool TakeProgress(AttendanceModel model)
    {
        if (!model.CanClaimProgressRewardToday) return false;
        model.ProgressPanelModel.ReceiveReward(Vector3.Zero, static () => { });
        return true;
    }

    // As the lobby and the board do it.
    private static void Visit(AttendanceModel model, bool savesWeek = false)
    {
        if (!model.IsDue()) return;
        model.Open();
        TakeProgress(model);
        if (model.IsAbsent() && savesWeek && model.CanDefenceNextWeeklyReward()) model.Defend();
        else if (model.IsAbsent()) model.Restart();
        if (Claim(model)) TakeProgress(model);
    }

    /// <summary>
    /// The reward handler notes the value and never calls back, so the model has to record a claim
    /// without waiting for the payment to finish.
    /// </summary>
    private AttendanceModel Start()
    {
        var model = new AttendanceModel();
        model.Init((reward, _) => _paid.Add(reward.Value));
        return model;
    }

    /// <summary>
    /// Takes a day and time such as "2 00:05" and reads it as UTC, so the machine's time zone
    /// cannot shift a visit to another day.
    /// </summary>
    private void GoTo(string juneDay) => _clock.UtcStart = DateTime.ParseExact(
        "2026-06-" + juneDay, "yyyy-MM-d HH:mm", CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal);
}
