/*
 * Checks which arena size, growth limit and speed FieldExpander derives from a level, at the start
 * through InitMapInfo and later through TryRefreshMapInfo, which needs that start to compare with.
 */
using Coilrun.Field;
using Engine;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.Field;

/// <summary>How large the arena is for a level, without the arena.</summary>
public sealed class FieldExpanderTests : IDisposable
{
    private readonly Host _host = TestHost.Start().WithTables();
    private readonly FieldExpander _expander;

    public FieldExpanderTests()
    {
        DataBase.SetInitialized();
        _expander = new FieldExpander(new FieldConfig(isDynamic: true));
    }

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// 874 and 875 lie on either side of the first step. The growth limit is 800 times the scale:
    /// 64 gives 51,200.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 800, 1)]
    [InlineData(874, 1, 800, 1)]
    [InlineData(875, 2, 1600, 1.2f)]
    [InlineData(200_000, 64, 51_200, 16)]
    public void A_match_begins_in_the_arena_of_its_player(int level, float scale, int mostGrowth, float speed)
    {
        _expander.InitMapInfo(level);
        Assert.Equal((scale, mostGrowth, speed), (_expander.CurrMapScale, _expander.CurrScaleLevelMax, _expander.CurrSpeedScale));
    }

    [Fact]
    public void Who_skips_a_size_gets_both_at_once()
    {
        _expander.InitMapInfo(3000);
        // 3100 stays in the size that 3000 began with, so nothing is refreshed. 8000 leads from
        // scale 2 straight to 8, hence a ratio of 8 / 2 = 4.
        Assert.False(_expander.TryRefreshMapInfo(3100));
        Assert.True(_expander.TryRefreshMapInfo(8000));
        Assert.Equal((8, 4), (_expander.CurrMapScale, _expander.ScaleRatio));
    }
}
