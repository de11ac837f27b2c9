using System.Numerics;

namespace Coilrun.Field;

/// <summary>What everything that fills the arena knows of the match.</summary>
/// <param name="FeedSpawnGroup">The rows by which feed comes.</param>
/// <param name="ItemSpawnGroup">The rows by which pickups come.</param>
/// <param name="GetLeftTime">Seconds until the match ends.</param>
/// <param name="IsEnablePos">Whether something may lie at a place; the flag changes nothing.</param>
public sealed record FieldSpawnContext(
    int FeedSpawnGroup,
    int ItemSpawnGroup,
    DynamicWall DynamicWall,
    Func<float> GetLeftTime,
    Func<Vector3, bool, bool> IsEnablePos,
    Func<bool> IsPaused,
    Func<bool> IsClosed);
