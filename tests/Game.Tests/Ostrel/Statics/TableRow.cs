using System.Text.Json;

namespace Game.Tests.Ostrel.Statics;

/// <summary>One row of a table's file and where it stands.</summary>
internal sealed record TableRow(string Place, JsonElement Json)
{
    public int Int(string column) => Json.GetProperty(column).GetInt32();

    /// <summary>Whether the row's reward is of a kind.</summary>
    public bool Gives(Enum reward) => Int("reward_type") == Convert.ToInt32(reward);

    public string Text(string column) => Json.GetProperty(column).GetString() ?? "";
}
