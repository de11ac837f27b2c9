using Engine;
using Ostrel.Statics;

namespace Soak;

/// <summary>Decides when and where a player sits down again, and how that ends.</summary>
internal sealed class Course(Chance chance)
{
    private const float FaultShare = 0.5f; // of the ways to show ads
    private const float LongestRest = 20; // seconds

    // Only a long sitting shows whether memory finds its level. The first one is in winter, and all ads work.
    private const int FirstLong = 5;
    private const int LongInterval = 8;
    private const int LongMatches = 40;

    // Before he has taken all that the first stages and achievements give.
    private const int Veteran = 3;

    private static readonly double[] Speeds = [1, 4, 10];
    private static readonly string[] AdFormats = ["rewarded", "interstitial", "app-open", "banner", "native"];
    private static readonly string[] Faults = ["not-ready", "fails", "closed", "never"];
    private static readonly string[] StoreEnds = ["", "", "declined", "owned", "never", "later"];
    private static readonly ELanguage[] Languages = [.. Enum.GetValues<ELanguage>().Where(static language => language != ELanguage.Unknown)];

    // Until he comes back. Most come back soon, some after the season is over.
    private static readonly TimeSpan[] Absences =
    [
        TimeSpan.FromMinutes(1), TimeSpan.FromHours(3), TimeSpan.FromHours(9), TimeSpan.FromDays(1), TimeSpan.FromDays(1.5),
        TimeSpan.FromDays(3), TimeSpan.FromDays(8), TimeSpan.FromDays(33),
    ];

    // Whoever is new comes back on one of the next days.
    private static readonly TimeSpan[] FirstAbsences = [TimeSpan.FromDays(1), TimeSpan.FromDays(1.5), TimeSpan.FromDays(3)];

    // Links to the makers' channels, a newer version of the game, and more often than usual what comes once a day.
    private static readonly Dictionary<string, string> Outside = new()
    {
        [RemoteConfig.YOUTUBE_LINK_AOS] = "https://example.com/videos",
        [RemoteConfig.INSTAGRAM_LINK_AOS] = "https://example.com/pictures",
        [RemoteConfig.USPATH_A] = "https://example.com/game",
        ["ADS_NR"] = "99.0.0",
        [RemoteConfig.LS_RL_N_COUNT] = "1",
        [RemoteConfig.LS_RL_S_COUNT] = "10",
        [RemoteConfig.LS_RL_S_COOLTIME] = "0",
        [RemoteConfig.FT_ITEM_ATTEMPT] = "2",
        [RemoteConfig.FT_ITEM_DAY_COUNT] = "20",
    };

    private int _count;

    /// <param name="now">When he left, or when he begins to play.</param>
    /// <param name="speed">None takes each in turn.</param>
    public Sitting Next(DateTime now, double? speed)
    {
        int number = ++_count;
        bool isNew = number < FirstLong, isLong = number % LongInterval == FirstLong;
        return new Sitting
        {
            Seed = chance.Range(1, int.MaxValue),
            Start = number == 1 ? now : now + (Pick(number <= FirstLong ? FirstAbsences : Absences) * chance.Range(0.7f, 1.3f)),
            Language = Pick(Languages),
            AdFaults = number <= FirstLong ? "" : DrawAdFaults(),
            // Whoever has bought something is no longer offered it.
            Store = number <= FirstLong ? "declined" : Pick(StoreEnds),
            Remote = Outside.Where(_ => isLong || (!isNew && chance.Value < 0.5f)).ToDictionary(),
            Speed = speed ?? Speeds[(number - 1) % Speeds.Length],
            Matches = isLong ? LongMatches : chance.Range(2, 7) + (isNew ? 3 : 0),
            Rest = chance.Range(0, LongestRest),
            IsKilled = chance.Value < 0.5f,
            IsVeteran = number == Veteran,
        };
    }

    private string DrawAdFaults() => string.Join(
        ',',
        AdFormats.Where(_ => chance.Value < FaultShare).Select(format => $"{format}={Pick(Faults)}").Append($"load={chance.Range(0, 6)}"));

    private T Pick<T>(T[] from) => from[chance.Range(0, from.Length)];
}
