using Engine;

namespace Ostrel.Statics;

/// <summary>The game's tables: each name and the row class that reads it.</summary>
public sealed class Parser : IParser
{
    private static readonly Dictionary<string, Action<string>> Tables = new()
    {
        [nameof(StageData)] = DataBase.Parse<StageData>,
    };

    /// <summary>The names of all tables.</summary>
    public static IReadOnlyCollection<string> Names => Tables.Keys;

    public void ParseStatic(string key, string jsonString)
    {
        if (Tables.TryGetValue(key, out var parse)) parse(jsonString);
        else Host.Current.Log.Error($"Static - {key}: 알 수 없는 테이블입니다.");
    }
}
