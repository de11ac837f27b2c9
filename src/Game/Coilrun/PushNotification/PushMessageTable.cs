using System.Text.Json;
using Engine;

namespace Coilrun.PushNotification;

/// <summary>
/// What reminders say, and when. They speak the language of the device, where they show, and not the one chosen in the game.
/// </summary>
public static class PushMessageTable
{
    private const string TextPath = "text/reminders";
    private const int Noon = 12;
    private const int Evening = 18;

    private static readonly TimeSpan[] Soon = [TimeSpan.FromHours(3), TimeSpan.FromHours(12)];

    private static readonly (int Days, int Hour)[] Later =
    [
        (1, Noon), (2, Noon), (3, Noon), (4, Noon), (5, Noon), (6, Noon), (7, Noon),
        (2, Evening), (4, Evening), (6, Evening), (8, Evening), (10, Evening), (12, Evening), (14, Evening),
        (8, Noon), (9, Noon), (10, Noon), (11, Noon),
    ];

    /// <summary>When to remind a player who doesn't come back.</summary>
    /// <param name="now">By the device's clock.</param>
    public static IEnumerable<DateTime> GetRetentionTimes(DateTime now) =>
        [.. Soon.Select(wait => now + wait), .. Later.Select(later => now.Date.AddDays(later.Days).AddHours(later.Hour))];

    public static List<LocalPushMessage> GetRetentionMessages() => [.. Load().Retention];

    /// <returns>None for a type that says nothing.</returns>
    public static LocalPushMessage? GetEventMessage(LocalPushMananger.EEventPushType pushType)
    {
        if (Load().Events.GetValueOrDefault(pushType.ToString()) is { } message) return message;
        Host.Current.Log.Error($"[{nameof(PushMessageTable)}] 고려하지 않은 타입입니다. ({pushType})");
        return null;
    }

    private static Texts Load()
    {
        string json = Host.Current.Content.Get<string>(TextPath) ?? "{}";
        var all = JsonSerializer.Deserialize<Dictionary<string, Texts>>(json)!;
        return all.GetValueOrDefault(Host.Current.Device.Language.ToString())
            ?? all.GetValueOrDefault(nameof(ELanguage.English))
            ?? new Texts([], []);
    }

    private sealed record Texts(IReadOnlyList<LocalPushMessage> Retention, Dictionary<string, LocalPushMessage> Events);
}
