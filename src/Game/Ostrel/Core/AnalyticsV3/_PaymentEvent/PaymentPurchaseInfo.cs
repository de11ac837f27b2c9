using System.Text.Json;
using System.Text.Json.Nodes;

namespace Ostrel.Core.AnalyticsV3;

/// <summary>One purchase in the store.</summary>
/// <param name="TokenId">The product's own event at the attribution service.</param>
/// <param name="CurrencyCode">The currency of the price.</param>
/// <param name="PriceAmountIncrease100Times">The price in hundredths.</param>
/// <param name="PriceAmount">The price as the store writes it.</param>
/// <param name="DollerPrice">The price in US dollars.</param>
/// <param name="Receipt">The store's record of it: JSON with a "transactionId".</param>
public sealed record PaymentPurchaseInfo(
    string ProductCategory,
    string ProductName,
    string ProductId,
    string TokenId,
    string CurrencyCode,
    int PriceAmountIncrease100Times,
    string PriceAmount,
    string DollerPrice,
    string Receipt)
{
    public double Price => PriceAmountIncrease100Times * 0.01;

    /// <summary>Empty when the store's record doesn't tell it.</summary>
    public string TransactionId
    {
        get
        {
            try
            {
                return JsonNode.Parse(Receipt)?["transactionId"]?.GetValue<string>() ?? "";
            }
            catch (Exception e) when (e is JsonException or InvalidOperationException)
            {
                return "";
            }
        }
    }

    // The store's record is nobody's business.
    public override string ToString() =>
        $"PaymentPurchaseInfo - category: {ProductCategory},  name: {ProductName},  productId: {ProductId},  token: {TokenId},  " +
        $"currencyCode: {CurrencyCode},  priceAmount: {PriceAmount},  priceAmountIncrease100Times: {PriceAmountIncrease100Times},  " +
        $"dollerPrice: {DollerPrice}";
}
