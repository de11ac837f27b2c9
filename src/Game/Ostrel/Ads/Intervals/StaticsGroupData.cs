using Ostrel.Statics;

namespace Ostrel.Ads.Intervals;

/// <summary>One of the schedules that remote settings choose from.</summary>
public sealed class StaticsGroupData(int group, IEnumerable<DISWPData> rows)
{
    private readonly StaticsDayData[] _days =
        [.. rows.GroupBy(row => row.day).OrderBy(day => day.Key).Select(day => new StaticsDayData(day.Key, day))];

    public int Group => group;

    public int LastDay => _days.Length;

    /// <param name="day">How many days somebody has played, from 1. The last one goes on for ever.</param>
    public StaticsDayData GetData(int day) => _days[Math.Clamp(day, 1, LastDay) - 1];
}
