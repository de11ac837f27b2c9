using System.Reflection;

namespace Game.Tests.Ostrel.Statics;

// What a table can promise, whatever it holds.
internal sealed partial class TableRules
{
    /// <summary>Every row of one table that names a row or group of another finds it there; 0 names none.</summary>
    private void Points(string from, string column, string to, string target, Predicate<TableRow>? when = null)
    {
        var known = Numbers(to, target);
        var naming = check[from].Rows.Where(row => row.Int(column) != 0 && when?.Invoke(row) != false);
        foreach (var row in naming.Where(row => !known.Contains(row.Int(column))))
            check.Fault(row, $"{column} {row.Int(column)} is no {target} of {to}");
    }

    /// <summary>The same for a column that lists several, joined by commas.</summary>
    private void ListPoints(string from, string column, string to, string target)
    {
        var known = Numbers(to, target).Select(number => number.ToString()).ToHashSet();
        foreach (var row in check[from].Rows)
            foreach (string unknown in row.Text(column).Split(',').Where(number => !known.Contains(number)))
                check.Fault(row, $"{column} {unknown} is no {target} of {to}");
    }

    /// <summary>Every text in a column is a key of another table; an empty one names none.</summary>
    private void NamesKey(string from, string column, string to)
    {
        var known = check[to].Rows.Select(row => row.Text("key")).ToHashSet();
        foreach (var row in check[from].Rows.Where(row => row.Text(column).Length > 0 && !known.Contains(row.Text(column))))
            check.Fault(row, $"{column} {row.Text(column)} is no key of {to}");
    }

    /// <summary>Each key that the row class declares as a constant has its row.</summary>
    private void HasRowForEachKey(string table)
    {
        var known = check[table].Rows.Select(row => row.Text("key")).ToHashSet();
        foreach (var constant in check[table].RowClass.GetFields(BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy))
            if (!known.Contains(constant.Name)) check.Fault(check[table], $"{constant.Name} is missing");
    }

    /// <summary>Each value of an enumeration, but for the unknown one, has its row.</summary>
    private void HasRowForEach<T>(string table, string column)
        where T : struct, Enum
    {
        var known = Numbers(table, column);
        foreach (var value in Enum.GetValues<T>().Where(value => Convert.ToInt32(value) > 0 && !known.Contains(Convert.ToInt32(value))))
            check.Fault(check[table], $"{value} is missing");
    }

    /// <summary>The positive numbers of a column are 1, 2, 3 and so on, without gaps, in each group of another column.</summary>
    private void CountsUp(string table, string column, string per = "ct_group")
    {
        bool hasGroups = check[table].Columns().ContainsKey(per);
        foreach (var rows in check[table].Rows.GroupBy(row => hasGroups ? row.Int(per) : 0))
        {
            var numbers = rows.Select(row => row.Int(column)).ToHashSet();
            // Only the last number of each gap: a slip can make one of a billion.
            foreach (int next in numbers.Where(number => number > 1 && !numbers.Contains(number - 1)))
                check.Fault(check[table], $"{column} {next - 1} is missing");
        }
    }

    private void HasAtLeast(string table, string column, int count)
    {
        foreach (var rows in check[table].Rows.GroupBy(row => row.Int(column)).Where(rows => rows.Count() < count))
            check.Fault(rows.First(), $"{column} {rows.Key} has fewer than {count} rows");
    }

    /// <summary>What holds for each row by itself.</summary>
    private void Each(string table, Predicate<TableRow> isSound, string fault)
    {
        foreach (var row in check[table].Rows.Where(row => !isSound(row))) check.Fault(row, fault);
    }

    /// <summary>What holds for the rows that share a number.</summary>
    private void EachGroup(string table, string column, Predicate<List<TableRow>> isSound, string fault)
    {
        foreach (var rows in check[table].Rows.GroupBy(row => row.Int(column)).Where(rows => !isSound([.. rows])))
            check.Fault(rows.First(), $"{column} {rows.Key}: {fault}");
    }

    private void Distinct(string table, string column) =>
        EachGroup(table, column, rows => rows.Count == 1, "more than one row has it");

    private HashSet<int> Numbers(string table, string column) => check[table].Rows.Select(row => row.Int(column)).ToHashSet();
}
