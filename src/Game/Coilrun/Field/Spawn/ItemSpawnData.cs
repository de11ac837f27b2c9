using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>How many pickups of a kind lie on the arena, and how many may.</summary>
internal sealed class ItemSpawnData(EFieldItemType type)
{
    public EFieldItemType Type => type;

    public int Limit { get; set; }

    public int Current { get; set; }

    public int RemainingCount => Math.Max(0, Limit - Current);
}
