/*
 * Checks the plain arithmetic of the shop's pages with numbers alone, without a host or a view:
 * which page a drag ends on, where a section scrolls to, how packs scale, and which price is shown
 * as the one before a discount.
 */
using Coilrun.Shop.UI;

namespace Game.Tests.Coilrun.Shop;

/// <summary>Where the shop's pages come to rest, and what was a price before its discount.</summary>
public sealed class ShopPageTests
{
    /// <summary>
    /// A page is 656 wide and a negative move leads to the next one. Slowly, 190 is too little and
    /// 205 is enough, while 60 in 0.05 seconds turns by its speed. The first and last page hold
    /// against a long drag, and a drag of no time stays where it is.
    /// </summary>
    [Theory]
    [InlineData(0, -190, 1, 0)] // 29 % of a page, slowly
    [InlineData(0, -205, 1, 1)] // 31 %
    [InlineData(1, 205, 1, 0)]
    [InlineData(0, -60, 0.05, 1)] // a flick
    [InlineData(0, 600, 0.1, 0)]
    [InlineData(2, -600, 0.1, 2)]
    [InlineData(1, 0, 0, 1)]
    public void A_drag_turns_one_page_at_most(int page, float moved, double seconds, int expected) =>
        Assert.Equal(expected, PageRules.Turn(page, 3, moved, seconds, 656));

    /// <summary>
    /// The content can scroll by 1800 - 800 = 1000, and 1 is its top. A section at 530 comes to
    /// rest 30 below the edge: 1 - (530 - 30) / 1000 = 0.5. Results beyond the ends are held at 1
    /// and 0.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(530, 0.5f)]
    [InlineData(1900, 0)]
    public void A_section_begins_below_the_upper_edge(float top, float expected) =>
        Assert.Equal(expected, ShopScrollRules.ToSection(top, 1800, 800), 3);

    [Fact]
    public void A_page_that_is_wholly_in_view_stays_at_its_top()
    {
        // Nothing can scroll here, so the range is zero and must not be divided by.
        Assert.Equal(1, ShopScrollRules.ToSection(0, 800, 800));
        Assert.Equal(1, ShopScrollRules.ToSection(30, 800, 800));
    }

    /// <summary>
    /// At 1080, half as wide again as 720, a pack grows by a quarter. A narrower screen shrinks it
    /// in full: 540 / 720 = 0.75.
    /// </summary>
    [Theory]
    [InlineData(720, 1)]
    [InlineData(1080, 1.25f)]
    [InlineData(540, 0.75f)]
    public void Packs_grow_by_half_of_what_a_screen_is_wider(float screen, float scale) => Assert.Equal(scale, PackFit.ScaleOn(screen));

    /// <summary>
    /// 4.99 / 0.8 is about 6.24 and becomes 5.99; 4.99 / 0.5 is 9.98 and becomes 9.99. A price
    /// without a space before its number, or without a number, comes back unchanged.
    /// </summary>
    [Theory]
    [InlineData("$ 4.99", 20, "$ 5.99")]
    [InlineData("USD 4.99", 50, "USD 9.99")]
    [InlineData("$4.99", 20, "$4.99")]
    [InlineData("$ free", 20, "$ free")]
    public void The_price_before_a_discount_ends_like_any_other(string price, int rate, string before) =>
        Assert.Equal(before, FakeDiscountOffer.CalculateOriginalPriceForUSD(price, rate));
}
