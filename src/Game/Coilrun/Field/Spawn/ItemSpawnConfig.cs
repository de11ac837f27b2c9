using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>How many pickups a match allows, when, and how fast they come.</summary>
/// <param name="row">The settings of the whole group.</param>
/// <param name="leftTime">Of the match at its start.</param>
/// <param name="tryCount">How often the player has tried this stage before.</param>
internal sealed class ItemSpawnConfig(FieldItemSpawnData row, float leftTime, int tryCount)
{
    public int MaxTileScore => row.item_per_grid;

    /// <summary>Time left when the second half begins.</summary>
    public float HalfTime { get; } = leftTime * row.h_split_ratio;

    public float IntervalAt(float leftTime) => leftTime > HalfTime ? row.interval_h1 : row.interval_h2;

    /// <summary>How many of each kind may lie on the arena. Whoever tried often enough gets more help.</summary>
    public IReadOnlyDictionary<EFieldItemType, int> GetLimitDatasForCurrentState(float leftTime)
    {
        bool isOvertry = tryCount >= row.overtry_count, isFirstHalf = leftTime > HalfTime;
        return (isFirstHalf, isOvertry) switch
        {
            (true, false) => FieldItemSpawnData.GetLimitDatasForFirstHalf(),
            (true, true) => FieldItemSpawnData.GetLimitDatasForFirstHalf_Overtry(),
            (false, false) => FieldItemSpawnData.GetLimitDatasForSecondHalf(),
            _ => FieldItemSpawnData.GetLimitDatasForSecondHalf_Overtry(),
        } ?? [];
    }
}
