using Ostrel.Statics;

namespace Economy;

/// <summary>What came from where on each day, or went where.</summary>
internal sealed class Book
{
    private readonly Dictionary<(int Day, ECurrencySource Source), Amounts> _entries = [];

    public IEnumerable<ECurrencySource> Sources => _entries.Keys.Select(static entry => entry.Source).Distinct();

    public void Add(int day, ECurrencySource source, Amounts amounts) =>
        _entries[(day, source)] = _entries.GetValueOrDefault((day, source)) + amounts;

    /// <summary>A day's amounts, on average of some.</summary>
    public Amounts MeanOf(ECurrencySource source, int firstDay, int lastDay)
    {
        var sum = default(Amounts);
        for (int day = firstDay; day <= lastDay; day++) sum += _entries.GetValueOrDefault((day, source));
        return sum / (lastDay - firstDay + 1);
    }
}
