using System.Text.Json.Serialization;

namespace Coilrun.Luckyspin;

/// <summary>Counts what may happen only so often a day.</summary>
public sealed class DailyCounter
{
    private const int LongestYear = 366;

    /// <summary>The day since which it counts.</summary>
    [JsonPropertyName("last_days")]
    public int LastDays { get; set; }

    [JsonPropertyName("total_visit_count")]
    public int TotalCount { get; set; }

    [JsonPropertyName("daily_visit_count")]
    public int DailyCount { get; set; }

    /// <summary>How often it happened since the day began.</summary>
    /// <param name="now">On the device's clock.</param>
    /// <param name="pivotHour">The hour at which a new day begins. Before it, the count of the day before holds.</param>
    public int CountToday(DateTime now, int pivotHour)
    {
        int day = (now.Year * LongestYear) + now.DayOfYear;
        if (day != LastDays && now.Hour >= pivotHour) (DailyCount, LastDays) = (0, day);
        return DailyCount;
    }

    public void AddCount(DateTime now, int pivotHour)
    {
        TotalCount++;
        DailyCount = CountToday(now, pivotHour) + 1;
    }
}
