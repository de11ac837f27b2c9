namespace Ostrel.Core.AnalyticsV3;

public sealed class PaymentEventAdapter_Attribution : PaymentEventAdapter
{
    // Real prices end so; others come from stores that are being tried out.
    private static readonly int[] PriceEndings = [33, 66, 99];

    public override void Purchase(PaymentPurchaseInfo info)
    {
        if (!PriceEndings.Contains(info.PriceAmountIncrease100Times % 100)) Stop($"Invalid price. price: {info.PriceAmount}");
        else AttributionEventHelper.Purchase(info.TokenId, info.Price, info.CurrencyCode);
    }
}
