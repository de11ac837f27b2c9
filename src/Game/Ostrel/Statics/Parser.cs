using System.Reflection;
using Engine;

namespace Ostrel.Statics;

/// <summary>Reads each of the game's tables with the row class of its name.</summary>
public sealed class Parser : IParser
{
    private static readonly MethodInfo ParseMethod = typeof(DataBase).GetMethod(nameof(DataBase.Parse))!;

    /// <summary>The row class of a table, or none where the game has no such table.</summary>
    public static Type? FindRowClass(string table) =>
        typeof(Data).Assembly.GetType($"{typeof(Data).Namespace}.{table}") is { IsAbstract: false } type && type.IsSubclassOf(typeof(Data))
            ? type : null;

    public void ParseStatic(string key, string jsonString)
    {
        if (FindRowClass(key) is { } row) ParseMethod.MakeGenericMethod(row).CreateDelegate<Action<string?>>()(jsonString);
        else Host.Current.Log.Error(
            $"Static - {key}: no row class reads this table. Add a class of its name to Ostrel/Statics/Model, or take it out of versions.json");
    }
}
