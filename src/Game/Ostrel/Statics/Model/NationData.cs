using Engine;

namespace Ostrel.Statics;

/// <summary>A nation that a player can choose.</summary>
public sealed class NationData : Data
{
    public int code_int;
    public string code_string = "";

    /// <summary>Every row in the order of the table.</summary>
    public static IReadOnlyList<NationData> DataList => Nations;

    public ENationCode Code => (ENationCode)code_int;

    private static List<NationData> Nations => Host.Current.Get<List<NationData>>();

    public override void ParseJson() => Nations.Add(this);
}
