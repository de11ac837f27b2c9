/*
 * Reads versions.json and the tables it lists, and collects faults as text, so that one run can
 * name many. The constructor loads the files, and Run then compares columns, cells and ids with
 * the row classes. Only when nothing was found so far does TableRules get this object, read the
 * tables through it and report back through Fault. Last come the tables that have a file but no
 * version. A line that is no valid JSON ends the run with an exception from TableFile.Read.
 */
using System.Text.Json;
using Ostrel.Statics;

namespace Game.Tests.Ostrel.Statics;

/// <summary>Reads every table of a folder and lists what is wrong with it, each fault by file and line.</summary>
internal sealed class TableCheck
{
    /// <summary>
    /// Holds only tables that have both a row class and a file; asking the indexer for another one
    /// throws.
    /// </summary>
    private readonly Dictionary<string, TableFile> _tables = [];
    /// <summary>
    /// Keeps the order of the checks: files first, then columns and cells, then rules, then
    /// unlisted tables.
    /// </summary>
    private readonly List<string> _faults = [];
    private readonly JsonElement _versions;

    private TableCheck(string folder)
    {
        // Each member is a table and its version: "StageData": 1 leads to StageData_1.json.
        _versions = JsonDocument.Parse(File.ReadAllText(Path.Combine(folder, "versions.json"))).RootElement;
        foreach (var version in _versions.EnumerateObject())
            Read(version.Name, Path.Combine(folder, $"{version.Name}_{version.Value}.json"));
    }

    public static IReadOnlyList<string> Run(string folder)
    {
        var check = new TableCheck(folder);
        foreach (var table in check._tables.Values) check.CheckColumns(table);
        // Only tables of sound shape can be read for what they mean.
        if (check.IsSound) new TableRules(check).Check();
        foreach (string unlisted in TableFile.NamesIn(folder).Where(name => !check._versions.TryGetProperty(name, out _)))
            check._faults.Add($"versions.json: {unlisted} is missing, so the game doesn't load it");
        return check._faults;
    }

    /// <summary>
    /// Turns false with the first fault, even one that a rule reports, so Run asks before the rules
    /// begin.
    /// </summary>
    public bool IsSound => _faults.Count == 0;

    public IEnumerable<TableFile> Tables => _tables.Values;

    public TableFile this[string table] => _tables[table];

    public void Fault(TableRow row, string text) => _faults.Add($"{row.Place}: {text}");

    public void Fault(TableFile table, string text) => _faults.Add($"{table.File}: {text}");

    private void Read(string name, string path)
    {
        if (Parser.FindRowClass(name) is not { } rowClass) _faults.Add($"versions.json: {name} has no row class in Ostrel/Statics/Model");
        else if (!File.Exists(path)) _faults.Add($"{Path.GetFileName(path)} is missing");
        else _tables[name] = TableFile.Read(rowClass, path);
    }

    private void CheckColumns(TableFile table)
    {
        var columns = table.Columns();
        var header = table.Header.EnumerateObject().Select(member => member.Name).ToHashSet();
        // The header and the fields of the row class are compared both ways: first columns that no
        // field reads, then fields that no column fills.
        foreach (string unknown in header.Except(columns.Keys)) Fault(table, $"the column {unknown} is unknown");
        foreach (string missing in columns.Keys.Except(header).Except(MayBeAbsent(table)))
            Fault(table, $"the column {missing} is missing");
        if (!header.Contains("id") && !header.Contains("key")) Fault(table, "rows need an id or a key");
        foreach (var row in table.Rows) CheckCells(row, header, columns);
        foreach (string column in new[] { "id", "key" }.Where(header.Contains)) CheckDistinct(table, column);
    }

    /// <summary>
    /// A table may lack id or key, and CheckColumns makes sure that one of them is there. The list
    /// for Locale leaves out key, so Locale can't do without it.
    /// </summary>
    private static string[] MayBeAbsent(TableFile table) =>
        // Languages that the settings don't offer yet.
        table.RowClass == typeof(Locale) ? ["id", "es", "ar", "it", "tu", "th", "id_"] : ["id", "key"];

    private void CheckCells(TableRow row, HashSet<string> header, Dictionary<string, Type> columns)
    {
        var cells = row.Json.EnumerateObject().ToDictionary(cell => cell.Name, cell => cell.Value);
        // Compared as sets, so the order of cells is free. Cells without a known column skip the
        // type check below.
        if (!header.SetEquals(cells.Keys)) Fault(row, $"columns differ from the header: {string.Join(", ", Difference(header, cells.Keys))}");
        foreach (var (name, value) in cells)
            if (columns.TryGetValue(name, out var type) && !Fits(value, type))
                Fault(row, $"{name} is {value.GetRawText()}, not a {type.Name}");
    }

    private static IEnumerable<string> Difference(HashSet<string> header, IEnumerable<string> cells)
    {
        // Works on a copy, because SymmetricExceptWith changes its set and the same header serves
        // all rows of the table.
        var difference = header.ToHashSet();
        difference.SymmetricExceptWith(cells);
        return difference;
    }

    /// <summary>
    /// The number kind is tested first, since the TryGet methods throw on other kinds. TryGetInt32
    /// refuses 2.5 and numbers out of range. A field type not named here is checked as a float.
    /// </summary>
    private static bool Fits(JsonElement value, Type type) =>
        // Rewards are lists: they stand in the file as such and reach the row as text.
        type == typeof(string) ? value.ValueKind is JsonValueKind.String or JsonValueKind.Array
        : type == typeof(bool) ? value.ValueKind is JsonValueKind.True or JsonValueKind.False
        : value.ValueKind == JsonValueKind.Number
            && (type == typeof(int) ? value.TryGetInt32(out _) : type == typeof(long) ? value.TryGetInt64(out _) : value.TryGetSingle(out _));

    private void CheckDistinct(TableFile table, string column)
    {
        // The first row with a value keeps it and each later one is a fault: ids 1, 2, 2 name the
        // third row only.
        foreach (var twin in table.Rows.GroupBy(row => row.Json.GetProperty(column).ToString()).SelectMany(same => same.Skip(1)))
            Fault(twin, $"{column} {twin.Json.GetProperty(column)} is taken");
    }
}
