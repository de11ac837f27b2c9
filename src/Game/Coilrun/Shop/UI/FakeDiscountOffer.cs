using System.Globalization;
using Ostrel.Statics;

namespace Coilrun.Shop.UI;

/// <summary>A price with the higher one that it replaces, crossed out.</summary>
public sealed class FakeDiscountOffer : FakeDiscountOffer_Base
{
    private int _discountRate;

    /// <summary>The price before a discount, as the shop writes prices: "$ 4.99" was "$ 9.99" at 50 percent.</summary>
    /// <returns>The same text when it can't be read.</returns>
    public static string CalculateOriginalPriceForUSD(string discountedPrice, int discountRate)
    {
        if (discountedPrice.Split(' ') is not [var currency, var amount, ..]) return discountedPrice;
        if (!double.TryParse(amount, CultureInfo.InvariantCulture, out double price)) return discountedPrice;
        double before = Math.Round(price / (1 - (discountRate / 100.0))) - 0.01;
        return string.Create(CultureInfo.InvariantCulture, $"{currency} {before:F2}");
    }

    /// <param name="discountRate">In percent.</param>
    public void Init(int discountRate)
    {
        _discountRate = discountRate;
        LBL_DiscountLabel.Localize(LocaleKey.SHOP_CM_RIBBON_OFF, $"{discountRate}%");
    }

    /// <summary>Only what a pack costs in dollars can be reckoned back; elsewhere the new price stands alone.</summary>
    public void SetPrice(string localPrice)
    {
        bool isUSD = localPrice.StartsWith('$') || localPrice.StartsWith("USD", StringComparison.Ordinal);
        GO_Before.SetActive(isUSD);
        if (isUSD) LBL_BeforeDiscount.Value = CalculateOriginalPriceForUSD(localPrice, _discountRate);
        LBL_DiscountPrice.Value = localPrice;
    }
}
