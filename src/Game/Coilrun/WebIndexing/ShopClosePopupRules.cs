namespace Coilrun.WebIndexing;

/// <summary>When the question may come again by itself to whoever leaves the shop.</summary>
public static class ShopClosePopupRules
{
    private const int FirstHour = 1;

    /// <summary>
    /// Later in the same month. Only the numbers of the days are compared, and what began in the first hour of a day stays.
    /// </summary>
    /// <param name="lastReset">The smallest date is none.</param>
    /// <param name="now">On the player's clock.</param>
    public static bool IsResetDue(DateTime lastReset, DateTime now) =>
        lastReset == DateTime.MinValue || (lastReset.Day < now.Day && lastReset.Hour >= FirstHour);
}
