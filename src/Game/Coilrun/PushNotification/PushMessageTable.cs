using Engine;
using static Coilrun.PushNotification.LocalPushMananger;
using static Coilrun.PushNotification.LocalPushMananger.ENotificationType;

namespace Coilrun.PushNotification;

/// <summary>
/// What reminders say, and when. They speak the language of the device, where they show, and not the one chosen in the game.
/// </summary>
public static class PushMessageTable
{
    private const string TextPath = "text/reminders";

    /// <summary>By language; none when they can't be read.</summary>
    internal static Dictionary<string, Texts>? All => Host.Current.Content.GetJson<Dictionary<string, Texts>>(TextPath);

    private static Texts Load() =>
        All?.GetValueOrDefault(Host.Current.Device.Language.ToString())
        ?? All?.GetValueOrDefault(nameof(ELanguage.English))
        ?? new Texts([], []);

    /// <summary>For players who don't come back.</summary>
    public static class Retension
    {
        private const int Noon = 12;
        private const int Night = 18;

        private static readonly (ENotificationType Type, int Hours)[] Soon = [(Initial_3Hours, 3), (Initial_12Hours, 12)];

        private static readonly (ENotificationType Type, int Days, int Hour)[] Later =
        [
            (Day1_Noon, 1, Noon), (Day2_Noon, 2, Noon), (Day3_Noon, 3, Noon), (Day4_Noon, 4, Noon), (Day5_Noon, 5, Noon),
            (Day6_Noon, 6, Noon), (Day7_Noon, 7, Noon), (Day8_Noon, 8, Noon), (Day9_Noon, 9, Noon), (Day10_Noon, 10, Noon),
            (Day11_Noon, 11, Noon), (Day2_Night, 2, Night), (Day4_Night, 4, Night), (Day6_Night, 6, Night),
            (Day8_Night, 8, Night), (Day10_Night, 10, Night), (Day12_Night, 12, Night), (Day14_Night, 14, Night),
        ];

        /// <param name="now">By the device's clock.</param>
        public static IEnumerable<(ENotificationType Type, DateTime Time)> GetTimes(DateTime now) =>
        [
            .. Soon.Select(soon => (soon.Type, now.AddHours(soon.Hours))),
            .. Later.Select(later => (later.Type, now.Date.AddDays(later.Days).AddHours(later.Hour))),
        ];

        public static List<LocalPushMessage> GetMessages() => [.. Load().Retention];
    }

    /// <summary>For events that end.</summary>
    public static class Event
    {
        /// <returns>None for a type that says nothing.</returns>
        public static LocalPushMessage? GetMessage(EEventPushType pushType)
        {
            if (Load().Events.GetValueOrDefault(pushType.ToString()) is { } message) return message;
            Host.Current.Log.Error($"[{nameof(PushMessageTable)}] 고려하지 않은 타입입니다. ({pushType})");
            return null;
        }
    }

    internal sealed record Texts(IReadOnlyList<LocalPushMessage> Retention, Dictionary<string, LocalPushMessage> Events);
}
