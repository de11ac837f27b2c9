/*
 * Checks the endings of English ordinals: 11, 12, 13 and 111 take "th" in spite of their last
 * digit, while 21 and 61 take "st".
 */
using Coilrun.Field;
using Engine;

namespace Game.Tests.Coilrun.Field;

public sealed class RankTextTests : IDisposable
{
    private readonly Host _host = TestHost.Start().WithTables();

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(1, "1st")]
    [InlineData(2, "2nd")]
    [InlineData(3, "3rd")]
    [InlineData(4, "4th")]
    [InlineData(11, "11th")]
    [InlineData(12, "12th")]
    [InlineData(13, "13th")]
    [InlineData(21, "21st")]
    [InlineData(61, "61st")]
    [InlineData(111, "111th")]
    public void A_place_ends_as_one_says_it(int rank, string text) => Assert.Equal(text, RankText.Of(rank));
}
