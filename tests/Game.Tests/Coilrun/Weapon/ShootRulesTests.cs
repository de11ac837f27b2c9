/*
 * Checks how ShootRules divides a number of shots into volleys and each volley into angles.
 */
using Coilrun.Weapon;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.Weapon;

public sealed class ShootRulesTests
{
    [Theory]
    [InlineData(EShootType.Forward, 3, 3, new float[] { 0 })]
    [InlineData(EShootType.Fan_Narrow, 3, 1, new float[] { -15, 0, 15 })]
    [InlineData(EShootType.Fan_Wide_Twice, 5, 2, new float[] { -30, 30 })]
    [InlineData(EShootType.Circle_Half, 1, 1, new float[] { 0 })]
    [InlineData(EShootType.Circle_Full, 5, 1, new float[] { -180, -90, 0, 90, 180 })]
    [InlineData(EShootType.Circle_Full_Twice, 1, 2, new float[0])]
    public void Shots_are_spread_over_volleys_and_angles(EShootType type, int count, int volleys, float[] angles)
    {
        Assert.Equal(volleys, ShootRules.GetShootCount(type, count));
        // Whole division drops the rest: 5 shots in 2 volleys make 2 angles each, -30 and 30, and
        // 1 shot in 2 volleys makes none.
        Assert.Equal(angles, ShootRules.GetAngles(type, count / volleys));
    }
}
