using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>Which rows decide about the obstacles of a match.</summary>
public static class ObstacleSpawnRules
{
    /// <summary>Serves every stage that has no rows of its own.</summary>
    public const int DEFAULT_DATA_STAGE = -100;

    /// <summary>Rows for a stage and try. Tries without rows share those of the stage's highest one.</summary>
    public static IReadOnlyList<ObstacleSpawnData> Find(IReadOnlyCollection<ObstacleSpawnData> rows, int stage, int attempt)
    {
        var ofStage = Where(rows, row => row.stage == stage);
        if (ofStage.Count == 0) ofStage = Where(rows, static row => row.stage == DEFAULT_DATA_STAGE);
        var ofAttempt = Where(ofStage, row => row.stage_attempt == attempt);
        if (ofAttempt.Count > 0 || ofStage.Count == 0) return ofAttempt;
        int last = ofStage.Max(static row => row.stage_attempt);
        return Where(ofStage, row => row.stage_attempt == last);
    }

    private static List<ObstacleSpawnData> Where(IReadOnlyCollection<ObstacleSpawnData> rows, Func<ObstacleSpawnData, bool> fits) =>
        [.. rows.Where(fits)];
}
