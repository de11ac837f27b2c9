namespace Ostrel.Statics;

/// <summary>Rows that share a number in one column, each group in the table's order.</summary>
internal sealed class RowGroups<T>
    where T : Data
{
    private readonly Dictionary<int, List<T>> _groups = [];

    public IReadOnlyDictionary<int, List<T>> All => _groups;

    /// <summary>The largest number that a group has, 0 without rows.</summary>
    public int Max { get; private set; }

    /// <summary>The group whose first row came first in the table.</summary>
    public List<T>? First { get; private set; }

    /// <summary>The group whose first row came last in the table.</summary>
    public List<T>? Last { get; private set; }

    public void Add(int number, T row)
    {
        if (!_groups.TryGetValue(number, out var rows))
        {
            _groups[number] = Last = rows = [];
            First ??= rows;
        }

        rows.Add(row);
        Max = Math.Max(Max, number);
    }

    /// <summary>Begins anew with the rows of another selection.</summary>
    public void Fill(IEnumerable<T> rows, Func<T, int> numberOf)
    {
        _groups.Clear();
        (Max, First, Last) = (0, null, null);
        foreach (var row in rows) Add(numberOf(row), row);
    }

    public List<T>? Find(int number) => _groups.GetValueOrDefault(number);
}
