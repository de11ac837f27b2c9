using System.Reflection;
using System.Text;
using System.Text.Json;
using Ostrel.Util;

namespace Ostrel.Statics;

/// <summary>What every table keeps to. A row that is only half understood would take from players what they have.</summary>
internal static class TableShape
{
    /// <summary>The first row that isn't as its table promises, counted with the header, and why; none in a sound table.</summary>
    public static (int Row, string Reason)? FindFault(JsonElement table, Type rowClass)
    {
        if (table.ValueKind != JsonValueKind.Array || table.GetArrayLength() < 2) return (0, $"{rowClass.Name}이 비어있습니다.");
        string[] columns = table[0].ValueKind == JsonValueKind.Object ? [.. table[0].EnumerateObject().Select(static column => column.Name)] : [];
        string[] numbers = [.. columns.Where(column => IsNumber(rowClass.GetField(column)?.FieldType))];
        string[] distinct = [.. (rowClass.GetCustomAttribute<DistinctAttribute>()?.Columns ?? []).Where(columns.Contains)];
        var known = new HashSet<string>();
        int number = 0;
        foreach (var row in table.EnumerateArray().Skip(1))
        {
            number++;
            if (row.ValueKind != JsonValueKind.Object) continue;
            if (Array.Find(columns, column => !row.TryGetProperty(column, out _)) is { } missing) return (number, $"the row has no {missing}");
            if (Array.Find(numbers, column => !HoldsNumber(row.GetProperty(column))) is { } wrong)
                return (number, $"{wrong} is {row.GetProperty(wrong).GetRawText()}, which is no number");
            if (distinct.Length > 0 && !known.Add(string.Join('\n', distinct.Select(column => row.GetProperty(column)))))
                return (number, $"a row above has the same {string.Join(" and ", distinct)}");
        }

        return null;
    }

    /// <summary>The line, counted from 0, on which an element of a table begins.</summary>
    public static int LineOf(int element, string text)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        var reader = new Utf8JsonReader(bytes);
        for (int left = element; reader.Read();)
        {
            if (reader.CurrentDepth != 1 || reader.TokenType is JsonTokenType.EndObject or JsonTokenType.EndArray) continue;
            if (left-- == 0) return bytes.AsSpan(0, (int)reader.TokenStartIndex).Count((byte)'\n');
        }

        return 0;
    }

    private static bool IsNumber(Type? type) => type == typeof(int) || type == typeof(long) || type == typeof(float);

    // An empty cell counts as 0.
    private static bool HoldsNumber(JsonElement cell) => cell.ValueKind switch
    {
        JsonValueKind.Number => true,
        JsonValueKind.String => cell.GetString() is { } text && (text.Length == 0 || !double.IsNaN(text.DoubleValue(double.NaN))),
        _ => false,
    };
}
