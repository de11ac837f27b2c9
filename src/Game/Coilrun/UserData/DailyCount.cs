using Ostrel.Core;

namespace Coilrun.UserData;

/// <summary>Counts something for a day, and begins anew on the next.</summary>
public sealed class DailyCount(string dateKey, string countKey)
{
    /// <summary>The last day on which it happened.</summary>
    public DateTime Date { get; private set; }

    public int Count { get; private set; }

    public void Add(DateTime today)
    {
        Count = today.Date == Date ? Count + 1 : 1;
        Date = today.Date;
    }

    internal void Exchange(SaveText text)
    {
        Date = text.Value(dateKey, Date);
        Count = text.Value(countKey, Count);
    }

    internal void Set(DateTime date, int count) => (Date, Count) = (date, count);
}
