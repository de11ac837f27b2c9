/*
 * Feeds Rises ten growths after an opening value and checks whether it takes the total as still
 * climbing at the end.
 */
using Soak.Watching;

namespace Soak.Tests.Watching;

public class RisesTests
{
    private const int Matches = 10;

    [Theory]
    [InlineData("1 1 1 1 1 1 1 1 1 1", true)]
    [InlineData("9 2 4 1 8 3 1 9 2 5", true)] // more in some than in others
    [InlineData("90 30 12 9 4 5 2 1 1 1", false)] // sounds and models, each read once
    [InlineData("5 5 5 5 0 5 5 5 5 5", false)]
    public void Only_what_grows_as_much_as_at_first_is_left_behind(string growth, bool isLeft)
    {
        var rises = new Rises<string>(Matches) { IsOpening = true };
        long value = 1000;
        rises.Add("", value);
        rises.IsOpening = false;
        // The numbers are growths, so the running total is added: "1 1 1" gives 1001, 1002, 1003.
        foreach (string one in growth.Split(' ')) rises.Add("", value += int.Parse(one));
        Assert.Equal(isLeft, rises.Has(""));
    }
}
