using System.Text.Json.Serialization;
using Ostrel.Core;

namespace Coilrun.AdBreak;

/// <summary>How many breaks this player has ever seen, of either kind.</summary>
public static class AdBreakCount
{
    private static readonly SaveFile<Rounds> Saved = new("t_r_f");

    public static int Load() => Saved.Load().Count;

    public static void Save(int count) => Saved.Save(new Rounds { Count = count });

    private sealed class Rounds
    {
        [JsonPropertyName("t_r_k")]
        public int Count { get; set; }
    }
}
