/*
 * Checks the reminders handed to the device: their times after a start, the single one for each
 * type of event, and their texts by language. Two tests start a GameRun, call LocalPushMananger
 * and read the list back through Scheduled. The language test needs only a Host for each language
 * and reads PushMessageTable directly.
 */
using Coilrun.PushNotification;
using Engine;
using Engine.Device;
using Ostrel.Core;
using Players;
using Services.Notifications;

namespace Game.Tests.Coilrun.PushNotification;

public sealed class ReminderTests
{
    /// <summary>
    /// Starting the game takes some time of its own, so reminders that count from the start may be
    /// up to a minute off.
    /// </summary>
    private static readonly TimeSpan StartTime = TimeSpan.FromMinutes(1);

    /// <summary>
    /// Builds a new array on each read, so times taken earlier don't change with later scheduling.
    /// </summary>
    private static Notification[] Scheduled => [.. ((ReminderList)App.Services.Notifications).Scheduled];

    [Fact]
    public void Reminders_count_from_the_last_start()
    {
        using var run = new GameRun(start: new DateTime(2026, 6, 1, 23, 0, 0, DateTimeKind.Utc));
        var times = Scheduled.ToDictionary(static one => one.Id, static one => one.Time);
        // From 23:00 the first comes 3 hours later and the second 12 hours later. The third stands
        // at a fixed hour and needs no tolerance.
        Assert.Equal(new DateTime(2026, 6, 2, 2, 0, 0), times[0], StartTime);
        Assert.Equal(new DateTime(2026, 6, 2, 11, 0, 0), times[1], StartTime);
        Assert.Equal(new DateTime(2026, 6, 2, 12, 0, 0), times[2]);
        Assert.Equal(new DateTime(2026, 6, 15, 18, 0, 0), times.Values.Max());

        run.Run(60);
        LocalPushMananger.Instance.SendRetentionMessages();
        // Sending again replaces the earlier reminders and adds none.
        Assert.Equal(times.Count, Scheduled.Length);
        // Position 0 in the list is compared with ID 0 in the dictionary, so that reminder has to
        // stand first.
        Assert.Equal(60, (Scheduled[0].Time - times[0]).TotalSeconds, 1.0);
    }

    [Fact]
    public void An_event_has_one_reminder_of_each_type()
    {
        using var run = new GameRun();
        var (type, end) = (LocalPushMananger.EEventPushType.RestaurantEnd10Min, new DateTime(2026, 6, 3, 9, 0, 0));
        LocalPushMananger.Instance.SendEventMessage(type, end);
        LocalPushMananger.Instance.SendEventMessage(type, end.AddHours(1));
        // The type's number is the ID, so the second call replaces the first: 10:00 remains, not
        // 9:00.
        Assert.Equal(end.AddHours(1), Assert.Single(Scheduled, one => one.Id == (int)type).Time);
        LocalPushMananger.Instance.CancelEventMessage(type);
        Assert.DoesNotContain(Scheduled, one => one.Id == (int)type);
    }

    [Fact]
    public void Every_language_of_the_game_has_all_reminders_and_others_read_English()
    {
        ELanguage[] languages =
        [
            ELanguage.English, ELanguage.French, ELanguage.German, ELanguage.Japanese, ELanguage.Korean, ELanguage.Portuguese,
            ELanguage.ChineseTraditional, ELanguage.ChineseSimplified, ELanguage.Russian,
        ];
        // Only the number of times is wanted, so any date will do.
        int count = PushMessageTable.Retension.GetTimes(DateTime.MinValue).Count();
        var first = languages.Select(language => Read(language, count)).ToList();
        // A language without its own text would repeat another's title and lower this count.
        Assert.Equal(languages.Length, first.Distinct().Count());
        Assert.Equal(first[0], Read(ELanguage.Spanish, count));
    }

    /// <summary>
    /// The language belongs to the machine that a host is built with, so each reading needs a new
    /// host. It also checks that no reminder or event message is missing before it returns the
    /// first title.
    /// </summary>
    private static string Read(ELanguage device, int count)
    {
        using var host = new Host(new HostOptions { Machine = new PlainMachine { Language = device }, FailuresStop = true });
        var messages = PushMessageTable.Retension.GetMessages();
        Assert.Equal(count, messages.Count);
        Assert.NotNull(PushMessageTable.Event.GetMessage(LocalPushMananger.EEventPushType.RestaurantEnd01Min));
        Assert.NotNull(PushMessageTable.Event.GetMessage(LocalPushMananger.EEventPushType.RestaurantEnd10Min));
        return messages[0].DrawTitle();
    }
}
