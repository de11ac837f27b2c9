namespace Ostrel.Util.Cheat.MetaData;

/// <summary>The value that was last applied to a cheat, as text.</summary>
public sealed class CheatStatusData
{
    public int GroupCheatHash { get; init; }

    public string Status { get; set; } = "";
}
