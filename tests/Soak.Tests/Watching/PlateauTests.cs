using Soak.Watching;

namespace Soak.Tests.Watching;

public class PlateauTests
{
    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(1, 0, true)] // a little with each match
    [InlineData(0, 30, false)] // now and then much, but it goes again
    public void Only_what_stays_higher_than_at_first_has_left_its_level(int growth, int burst, bool isLeft)
    {
        var plateau = new Plateau(usual: 5);
        for (int match = 0; match < 60; match++) plateau.Add(100 + (match * growth) + (match % 4 == 0 ? 0 : burst));
        Assert.Equal(isLeft, plateau.IsLeft);
    }
}
