using System.Globalization;

namespace Services.RemoteConfiguration;

/// <summary>Adds what changes from day to day, as a server would. Values that somebody set on purpose win.</summary>
/// <param name="set">Those values.</param>
/// <param name="today">The player's date.</param>
public sealed class DailyConfiguration(IRemoteConfiguration set, DateTime today) : IRemoteConfiguration
{
    public void Fetch(Action<IReadOnlyDictionary<string, string>> done) => set.Fetch(values =>
    {
        var all = new Dictionary<string, string>(values);
        // The break in a match: 1 is half-time with its prizes, 2 brings fire and ice.
        all.TryAdd("ADBREAK_TYPE_V2", today.Day % 2 == 0 ? "2" : "1");
        // Piggy banks: 1 is smashed for videos, 2 is bought.
        all.TryAdd("PB_TYPE", ISOWeek.GetWeekOfYear(today) % 2 == 0 ? "2" : "1");
        // The winter that runs, or else the next one: it comes back every year.
        int year = today.Month >= 7 ? today.Year : today.Year - 1;
        foreach (string name in (string[])["C_E", "C_P"])
        {
            all.TryAdd($"{name}_START_DATE", $"{year}/12/01/00/00");
            all.TryAdd($"{name}_END_DATE", $"{year + 1}/01/07/23/59");
        }

        done(all);
    });
}
