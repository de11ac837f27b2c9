/*
 * Checks when the shop-close popup's period starts anew, with dates given as text.
 */
using Coilrun.WebIndexing;
using Ostrel.Util;

namespace Game.Tests.Coilrun.WebIndexing;

public sealed class ShopClosePopupRulesTests
{
    /// <summary>
    /// Text that is no date makes a reset due. Otherwise 23:59:59 on the same day is too early, and
    /// midnight after it is enough.
    /// </summary>
    [Theory]
    [InlineData("", "2024/02/01 00:00:00", true)]
    [InlineData("soon", "2024/02/01 00:00:00", true)]
    [InlineData("2024/02/01 01:00:00", "2024/02/02 00:00:00", true)]
    [InlineData("2024/02/01 01:00:00", "2024/02/01 23:59:59", false)]
    [InlineData("2024/02/01 00:30:00", "2024/02/05 12:00:00", false)]
    [InlineData("2024/01/31 15:00:00", "2024/02/01 12:00:00", false)]
    public void A_new_period_begins_later_in_the_month(string lastReset, string now, bool isDue) =>
        Assert.Equal(isDue, ShopClosePopupRules.IsResetDue(lastReset.ToDateTime(), now.ToDateTime()));
}
