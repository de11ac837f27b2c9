/*
 * Checks how BaseStat limits a snake's speed and its growth steps.
 */
using System.Numerics;
using Coilrun.Snake;

namespace Game.Tests.Coilrun.Snake;

public sealed class BaseStatTests
{
    [Theory]
    [InlineData(0, 1, 25)]
    [InlineData(1, 1, 35)]
    [InlineData(0, 2, 50)]
    public void Speed_grows_to_the_cap_of_the_form_and_is_scaled_with_the_map(int transformation, float scaler, float fastest)
    {
        var stat = new BaseStat(0.5f, 0.01f, new Vector3(0.01f), 3, () => int.MaxValue) { TransformationLevel = transformation };
        stat.UpdateSpeedScaler(20, scaler);
        // More steps than the cap needs; the exact comparison shows that speed stops there.
        for (int i = 0; i < 100; i++) stat.UpdateSpeed();
        Assert.Equal(fastest, stat.SpeedOutput);
    }

    [Fact]
    public void Growth_steps_wait_for_the_map()
    {
        int cap = 0;
        var stat = new BaseStat(0.5f, 0.01f, new Vector3(0.01f), 3, () => cap);
        Assert.Equal((1, 0), (stat.Level, stat.ScaleLevel));
        // The stat asks for the cap through the delegate, so this reaches it after construction.
        cap = 8;
        stat.SetLevelForExpander(6);
        Assert.Equal(5, stat.ScaleLevel);
        stat.SetLevelForExpander(20);
        // Level 6 gave step 5. Level 20 would give 19, but the cap holds it at 8.
        Assert.Equal((20, 8), (stat.Level, stat.ScaleLevel));
    }
}
