using System.Globalization;
using Ostrel.Util;

namespace Coilrun.CurrencyHUD;

/// <summary>The amounts at the top of the screen, and how amounts are written everywhere.</summary>
public sealed partial class CurrencyHUDManager : SingletonBase<CurrencyHUDManager>
{
    /// <summary>Short: 1.23K, 12.3M. Without symbols plain digits.</summary>
    public static string GetCurrencyUnit(long currencyCount, bool useNumberSymbol = true)
    {
        if (!useNumberSymbol || currencyCount < 1000) return Format("{0:0}", currencyCount);
        return currencyCount switch
        {
            < 10_000 => Format("{0:0.00}K", currencyCount / 1000f),
            < 100_000 => Format("{0:0.0}K", currencyCount / 1000f),
            < 1_000_000 => Format("{0:0}K", currencyCount / 1000),
            < 10_000_000 => Format("{0:0.00}M", currencyCount / 1_000_000f),
            < 100_000_000 => Format("{0:0.0}M", currencyCount / 1_000_000f),
            _ => Format("{0:0}M", currencyCount / 1_000_000),
        };
    }

    /// <summary>Short with one decimal: 1.2K.</summary>
    public static string GetCurrencyUnit_SecondDigit(long currencyCount) => currencyCount switch
    {
        < 1000 => Format("{0:0}", currencyCount),
        < 100_000 => Format("{0:0.0}K", currencyCount / 1000f),
        < 1_000_000 => Format("{0:0}K", currencyCount / 1000),
        < 100_000_000 => Format("{0:0.0}M", currencyCount / 1_000_000f),
        _ => Format("{0:0}M", currencyCount / 1_000_000),
    };

    /// <summary>In full: 1,234,567.</summary>
    public static string GetFormattedCurrency(long currencyCount) => Format("{0:#,##0}", currencyCount);

    private static string Format(string format, object value) => string.Format(CultureInfo.InvariantCulture, format, value);
}
