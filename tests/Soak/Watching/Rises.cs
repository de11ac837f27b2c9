namespace Soak.Watching;

/// <summary>Follows many numbers from match to match and knows which of them only ever grow.</summary>
/// <param name="matches">So many in a row are too many.</param>
internal sealed class Rises<TKey>(int matches)
    where TKey : notnull
{
    private readonly Dictionary<TKey, Rise> _all = [];

    /// <summary>While the game opens: what is added says where all begins, which ends no row.</summary>
    public bool IsOpening
    {
        get;
        set
        {
            field = value;
            if (!value) return;
            foreach (var rise in _all.Values) rise.Last = 0;
        }
    }

    public void Add(TKey key, long value)
    {
        if (!_all.TryGetValue(key, out var rise)) _all[key] = rise = new Rise();
        long growth = value - rise.Last;
        rise.Last = value;
        if (!IsOpening) (rise.Matches, rise.Sum) = growth > 0 ? (rise.Matches + 1, rise.Sum + growth) : (0, 0);
    }

    /// <summary>Grows with each match.</summary>
    public bool Has(TKey key) => _all.GetValueOrDefault(key) is { } rise && rise.Matches >= matches;

    /// <summary>By how much it grew in that time.</summary>
    public long SumOf(TKey key) => _all[key].Sum;

    private sealed class Rise
    {
        public long Last { get; set; }

        public int Matches { get; set; }

        public long Sum { get; set; }
    }
}
