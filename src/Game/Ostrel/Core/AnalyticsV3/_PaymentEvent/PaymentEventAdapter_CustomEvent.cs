/*
 * Forwards purchases to the custom event service, either through its own purchase call or as a
 * "verbose_purchase" event made of texts.
 */
using System.Globalization;

namespace Ostrel.Core.AnalyticsV3;

public sealed class PaymentEventAdapter_CustomEvent : PaymentEventAdapter
{
    private const string STORE = "Android";

    public override void Purchase(PaymentPurchaseInfo info) => App.Services.CustomEvents.SendPurchase(
        STORE, info.CurrencyCode, (float)info.Price, info.ProductId, info.ProductCategory);

    /// <summary>
    /// The invariant culture keeps a point as the decimal mark on every device: 1999 hundredths go
    /// out as "19.99", not "19,99".
    /// </summary>
    public override void VerbosePurchase(PaymentPurchaseInfo info) =>
        App.Services.CustomEvents.Send("verbose_purchase", new OrderedDictionary<string, string>
        {
            ["platform"] = STORE,
            ["currency"] = info.CurrencyCode,
            ["price"] = ((float)info.Price).ToString(CultureInfo.InvariantCulture),
            ["productId"] = info.ProductId,
            ["productCategory"] = info.ProductCategory,
        });
}
