using System.Reflection;
using System.Text.Json;

namespace Ostrel.Statics;

/// <summary>Reads each of the game's tables with the row class of its name.</summary>
public sealed class Parser : IParser
{
    private static readonly MethodInfo ParseMethod = typeof(Parser).GetMethod(nameof(Read), BindingFlags.NonPublic | BindingFlags.Static)!;

    /// <summary>The row class of a table, or none where the game has no such table.</summary>
    public static Type? FindRowClass(string table) =>
        // Any other sign, as in the name of a copied file, would ask for something else than a class.
        table.All(static sign => char.IsLetterOrDigit(sign) || sign == '_')
        && typeof(Data).Assembly.GetType($"{typeof(Data).Namespace}.{table}") is { IsAbstract: false } type && type.IsSubclassOf(typeof(Data))
            ? type : null;

    /// <summary>The keys that a row class names as constants: code looks for a row of each.</summary>
    public static IEnumerable<string> KeysOf(Type rowClass) => rowClass
        .GetFields(BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy)
        .Where(static constant => constant.IsLiteral && constant.FieldType == typeof(string))
        .Select(static constant => (string)constant.GetRawConstantValue()!);

    public void ParseStatic(string key, string jsonString)
    {
        if (FindRowClass(key) is not { } row) throw new JsonException(
            "no row class reads this table. Add a class of its name to Ostrel/Statics/Model, or take it out of versions.json");
        ParseMethod.MakeGenericMethod(row).CreateDelegate<Action<string>>()(jsonString);
    }

    private static void Read<T>(string jsonString)
        where T : Data, new()
    {
        DataBase.Parse<T>(jsonString);
        if (KeysOf(typeof(T)).FirstOrDefault(static key => !DataBase.ContainsKey<T>(key)) is { } missing)
            throw new JsonException($"there is no row {missing}");
    }
}
