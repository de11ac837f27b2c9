/*
 * Checks with a small table which rows Find picks when a stage or a try has none of its own.
 */
using Coilrun.Field;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.Field;

public class ObstacleSpawnRulesTests
{
    /// <summary>
    /// Each level occurs once, so the levels in a result tell exactly which rows were picked.
    /// </summary>
    private static readonly ObstacleSpawnData[] Rows =
    [
        Row(stage: 3, attempt: 0, level: 30), Row(3, 1, 31), Row(3, 9, 39), Row(3, 9, 40),
        Row(ObstacleSpawnRules.DEFAULT_DATA_STAGE, 0, 1), Row(ObstacleSpawnRules.DEFAULT_DATA_STAGE, 1, 2),
    ];

    /// <summary>
    /// Try 2 lies nearer to 1 than to 9 and still gets the rows of 9. Stage 4 falls back to the
    /// default stage, where try 5, being past the last, gets the row of try 1.
    /// </summary>
    [Theory]
    [InlineData(3, 1, new[] { 31 })]
    [InlineData(3, 2, new[] { 39, 40 })] // not those of the nearest try
    [InlineData(3, 99, new[] { 39, 40 })]
    [InlineData(4, 0, new[] { 1 })]
    [InlineData(4, 5, new[] { 2 })]
    public void Stages_and_tries_without_rows_use_those_of_others(int stage, int attempt, int[] levels) =>
        Assert.Equal(levels, ObstacleSpawnRules.Find(Rows, stage, attempt).Select(row => row.obstacle_level));

    /// <summary>
    /// The one row left belongs to stage 3, so stage 4 finds neither its own nor default rows.
    /// </summary>
    [Fact]
    public void Without_any_rows_there_are_no_obstacles() => Assert.Empty(ObstacleSpawnRules.Find([Rows[0]], 4, 0));

    private static ObstacleSpawnData Row(int stage, int attempt, int level) =>
        new() { stage = stage, stage_attempt = attempt, obstacle_level = level };
}
