/*
 * Checks which name plates are hidden, by overlap and by level.
 */
using Coilrun.Snake;
using Engine;

namespace Game.Tests.Coilrun.Snake;

public sealed class NamePlateRulesTests
{
    [Fact]
    public void Plates_make_way_for_more_important_ones_but_not_for_those_that_are_gone_themselves()
    {
        // The second plate overlaps the first and is hidden. The third touches only that hidden
        // one, so it stays; the fourth is far from all.
        Rect[] plates = [new(0, 0, 4, 2), new(3, 1, 4, 2), new(6, 1, 4, 2), new(6, 10, 4, 2)];
        Assert.Equal([false, true, false, false], NamePlateRules.FindCovered(plates));
    }

    [Theory]
    [InlineData(10, 200, 0.2f, true)]
    [InlineData(10, 200, 0.8f, false)]
    [InlineData(50, 200, 0.8f, true)]
    [InlineData(400, 200, 0.8f, true)]
    public void Late_in_a_match_the_smallest_lose_their_names(int level, int playerLevel, float progress, bool isShown) =>
        Assert.Equal(isShown, NamePlateRules.IsWorthReading(level, playerLevel, progress));
}
