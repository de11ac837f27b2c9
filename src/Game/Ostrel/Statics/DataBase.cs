using System.Text.Json;
using Engine;
using Ostrel.Util;

namespace Ostrel.Statics;

/// <summary>
/// The static tables of the running game. A table is found by its row class, a row by its id or key.
/// To add a table: a row class in Model, the rows in content/text/statics/NAME_1.json and the table's version in versions.json
/// beside it.
/// </summary>
public static class DataBase
{
    public enum TYPE_BY
    {
        ID = 0,
        KEY = 1,
    }

    /// <summary>All tables have been loaded.</summary>
    public static bool Initialized => Host.Current.Get<LoadState>().IsInitialized;

    public static void SetInitialized() => Host.Current.Get<LoadState>().IsInitialized = true;

    /// <summary>Adds the rows of one table text: an array whose first element, the header, says by what rows are found.</summary>
    /// <exception cref="JsonException">The text is no table; says where.</exception>
    public static void Parse<T>(string? jsonString)
        where T : Data, new()
    {
        if (jsonString is null) return;
        using var json = JsonDocument.Parse(jsonString);
        if (TableShape.FindFault(json.RootElement, typeof(T)) is var (row, reason))
            throw new JsonException(reason, path: null, TableShape.LineOf(row, jsonString), bytePositionInLine: null);
        AddRows<T>(json.RootElement);
    }

    public static T? Get<T>(string? key)
        where T : Data => key is null ? null : Host.Current.Get<Table<T>>().ByKey?.GetValueOrDefault(key);

    public static T? Get<T>(int id)
        where T : Data => Host.Current.Get<Table<T>>().ById?.GetValueOrDefault(id);

    public static bool ContainsKey<T>(string? key)
        where T : Data => Get<T>(key) is not null;

    /// <summary>Every row of one index, in the table's order, in a new array.</summary>
    public static T[] GetValues<T>(TYPE_BY by)
        where T : Data => [.. Rows<T>(by)];

    /// <summary>Every row of one index, in the table's order, in a new list.</summary>
    public static List<T> GetValuesToList<T>(TYPE_BY by)
        where T : Data => [.. Rows<T>(by)];

    public static int GetCount<T>()
        where T : Data => Host.Current.Get<Table<T>>().ById?.Count ?? 0;

    public static int[] GetIds<T>()
        where T : Data => [.. Host.Current.Get<Table<T>>().ById?.Keys ?? Enumerable.Empty<int>()];

    public static string[] GetKeys<T>()
        where T : Data => [.. Host.Current.Get<Table<T>>().ByKey?.Keys ?? Enumerable.Empty<string>()];

    private static void AddRows<T>(JsonElement root)
        where T : Data, new()
    {
        var table = Host.Current.Get<Table<T>>();
        table.Open(hasIds: Names(root[0], "id"), hasKeys: Names(root[0], "key"));
        foreach (var element in root.EnumerateArray().Skip(1))
        {
            if (element.ValueKind != JsonValueKind.Object) continue;
            var row = new T();
            element.DecodeTo(ref row);
            table.Add(row);
            row.ParseJson();
        }
    }

    private static IEnumerable<T> Rows<T>(TYPE_BY by)
        where T : Data
    {
        var table = Host.Current.Get<Table<T>>();
        return by switch
        {
            TYPE_BY.ID when table.ById is { } byId => byId.Values,
            TYPE_BY.KEY when table.ByKey is { } byKey => byKey.Values,
            _ => [],
        };
    }

    private static bool Names(JsonElement header, string column) =>
        header.ValueKind == JsonValueKind.Object && header.TryGetProperty(column, out _);

    private sealed class LoadState
    {
        public bool IsInitialized { get; set; }
    }

    private sealed class Table<T>
        where T : Data
    {
        public Dictionary<int, T>? ById { get; private set; }

        public Dictionary<string, T>? ByKey { get; private set; }

        public void Open(bool hasIds, bool hasKeys)
        {
            if (hasIds) ById ??= [];
            if (hasKeys) ByKey ??= new Dictionary<string, T>(StringComparer.Ordinal);
        }

        /// <summary>A row with the id or key of an earlier one takes its place.</summary>
        public void Add(T row)
        {
            if (ById is not null && row.id > 0) ById[row.id] = row;
            if (ByKey is not null && row.key.Length > 0) ByKey[row.key] = row;
        }
    }
}
