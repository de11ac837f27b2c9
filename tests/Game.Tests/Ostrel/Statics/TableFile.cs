using System.Reflection;
using System.Text.Json;
using Ostrel.Statics;
using Ostrel.Util;

namespace Game.Tests.Ostrel.Statics;

/// <summary>A table as it stands in its file, so that a fault can be named by file and line.</summary>
internal sealed class TableFile
{
    private TableFile(Type rowClass, string file, JsonElement header, IReadOnlyList<TableRow> rows)
    {
        RowClass = rowClass;
        File = file;
        Header = header;
        Rows = rows;
    }

    public string Name => RowClass.Name;

    public Type RowClass { get; }

    public string File { get; }

    public JsonElement Header { get; }

    public IReadOnlyList<TableRow> Rows { get; }

    /// <summary>The tables that have a file in a folder.</summary>
    public static IEnumerable<string> NamesIn(string folder) =>
        Directory.EnumerateFiles(folder, "*_*.json").Select(path => Path.GetFileName(path[..path.LastIndexOf('_')]))
            .Where(name => Parser.FindRowClass(name) is not null).Distinct();

    /// <summary>Reads a table that has one element a line: the bracket, the header, then the rows.</summary>
    public static TableFile Read(Type rowClass, string path)
    {
        string file = Path.GetFileName(path);
        var lines = System.IO.File.ReadAllLines(path);
        var elements = lines[1..^1].Select((line, i) => Element(file, i + 2, line)).ToList();
        return new TableFile(rowClass, file, elements[0].Json, elements[1..]);
    }

    /// <summary>The columns that the row class reads, by name.</summary>
    public Dictionary<string, Type> Columns() =>
        RowClass.GetFields(BindingFlags.Public | BindingFlags.Instance)
            .ToDictionary(field => field.Name, field => field.FieldType);

    /// <summary>The row as the game reads it.</summary>
    public Data Decode(TableRow row)
    {
        var data = (Data)Activator.CreateInstance(RowClass)!;
        row.Json.DecodeTo(ref data);
        return data;
    }

    private static TableRow Element(string file, int line, string text)
    {
        try
        {
            return new TableRow($"{file} line {line}", JsonDocument.Parse(text.TrimEnd(',')).RootElement);
        }
        catch (JsonException e)
        {
            throw new InvalidDataException($"{file} line {line}: {e.Message}");
        }
    }
}
