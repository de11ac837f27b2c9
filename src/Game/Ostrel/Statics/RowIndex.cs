using System.Diagnostics.CodeAnalysis;

namespace Ostrel.Statics;

/// <summary>Rows by a column of their own. The first row with a number keeps it.</summary>
internal sealed class RowIndex<T>
    where T : Data
{
    private readonly Dictionary<int, T> _rows = [];

    public IReadOnlyDictionary<int, T> All => _rows;

    public int Count => _rows.Count;

    /// <summary>The largest number that a row has, 0 without rows.</summary>
    public int Max { get; private set; }

    /// <summary>The row that came first in the table.</summary>
    public T? First { get; private set; }

    public void Add(int number, T row)
    {
        if (!_rows.TryAdd(number, row)) return;
        Max = Math.Max(Max, number);
        First ??= row;
    }

    /// <summary>Begins anew with the rows of another selection.</summary>
    public void Fill(IEnumerable<T> rows, Func<T, int> numberOf)
    {
        _rows.Clear();
        (Max, First) = (0, null);
        foreach (var row in rows) Add(numberOf(row), row);
    }

    public T? Find(int number) => _rows.GetValueOrDefault(number);

    public bool TryFind(int number, [NotNullWhen(true)] out T? row) => _rows.TryGetValue(number, out row);
}
