namespace Soak.Watching;

/// <summary>
/// Follows many numbers from match to match and knows which of them only ever grow. What is met for the first time adds less and
/// less; what a match leaves behind it leaves each time.
/// </summary>
/// <param name="matches">So many in a row are too many.</param>
internal sealed class Rises<TKey>(int matches)
    where TKey : notnull
{
    private readonly Dictionary<TKey, Rise> _all = [];

    /// <summary>While the game opens: what is added says where all begins, which ends no row.</summary>
    public bool IsOpening { get; set; }

    /// <summary>For what doesn't outlive the program.</summary>
    public void Restart() => _all.Clear();

    public void Add(TKey key, long value)
    {
        if (!_all.TryGetValue(key, out var rise)) _all[key] = rise = new Rise();
        long growth = value - rise.Last;
        rise.Last = value;
        if (IsOpening) return;
        if (growth <= 0) rise.Growth.Clear();
        else rise.Growth.Enqueue(growth);
        if (rise.Growth.Count > matches) rise.Growth.Dequeue();
    }

    /// <summary>Grows with each match, and not much less than at first.</summary>
    public bool Has(TKey key) => _all.GetValueOrDefault(key) is { } rise && rise.Growth.Count == matches
        && rise.Growth.Skip(matches / 2).Sum() * 2 >= rise.Growth.Take(matches / 2).Sum();

    /// <summary>By how much it grew in that time.</summary>
    public long SumOf(TKey key) => _all[key].Growth.Sum();

    private sealed class Rise
    {
        public long Last { get; set; }

        /// <summary>With each of the last matches.</summary>
        public Queue<long> Growth { get; } = [];
    }
}
