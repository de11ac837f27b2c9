using Ostrel.Statics;

namespace Ostrel.Ads.Intervals;

/// <summary>The schedule of one day of play.</summary>
public sealed class StaticsDayData(int day, IEnumerable<DISWPData> rows)
{
    private const float IntervalWithoutRows = 90; // seconds

    private readonly DISWPData[] _rows = [.. rows.OrderBy(row => row.order)];

    public int Day => day;

    /// <param name="totalCount">The opportunity of the day, from 1. The last row goes on for ever.</param>
    public IntervalData GetIntervalData(int totalCount)
    {
        if (_rows.Length == 0) return new IntervalData(IntervalWithoutRows);
        int remaining = totalCount, order = 0;
        while (order < _rows.Length && remaining > _rows[order].count) remaining -= _rows[order++].count;
        var row = _rows[Math.Min(order, _rows.Length - 1)];
        return new IntervalData(row.interval)
        {
            NeedPopupExposure = CalcNeedPopupExposure(row.count, row.number_of_popup_shown, remaining),
            RewardAmount = row.reward_amount,
            Group = row.group,
            Day = row.day,
            OrderWithinDay = order,
            Count = remaining,
            TotalCount = totalCount,
        };
    }

    // Spread evenly over the row: 4 of 10 are the second, fifth, eighth and tenth.
    private static bool CalcNeedPopupExposure(int count, int popups, int place)
    {
        if (popups <= 0 || place > count) return false;
        if (popups >= count) return true;
        float step = (float)count / popups;
        return Enumerable.Range(1, popups).Any(i => place == (int)MathF.Round(step * i, MidpointRounding.ToEven));
    }
}
