using Engine;

namespace Ostrel.Statics;

/// <summary>A name for a snake that the computer plays.</summary>
public sealed class NameData : Data
{
    public string name = "";

    /// <summary>Every row in the order of the table.</summary>
    public static IReadOnlyList<NameData> DataList => All.List;

    private static Names All => Host.Current.Get<Names>();

    public static NameData? GetRandomData() =>
        All.List.Count == 0 ? null : All.List[Host.Current.Chance.Range(0, All.List.Count)];

    public static string? GetName(int id) => All.ById.GetValueOrDefault(id);

    public static List<string> GetNames() => [.. All.ById.Values];

    public override void ParseJson()
    {
        All.List.Add(this);
        All.ById.TryAdd(id, name);
    }

    private sealed class Names
    {
        public List<NameData> List { get; } = [];

        public Dictionary<int, string> ById { get; } = [];
    }
}
