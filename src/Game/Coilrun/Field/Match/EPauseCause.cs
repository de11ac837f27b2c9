namespace Coilrun.Field;

/// <summary>Why a match stands still.</summary>
[Flags]
public enum EPauseCause
{
    None = 0,
    TimeOver = 1,
    Outside = 2,
    AdBreak = 4,
    Growth = 8,
    Revive = 16,
    Boost = 32,
}
