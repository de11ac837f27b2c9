/*
 * Passes both payment calls on to AnalyticsEventHelper with the whole purchase record, not picked
 * values.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class PaymentEventAdapter_Analytics : PaymentEventAdapter
{
    public override void Purchase(PaymentPurchaseInfo info) => AnalyticsEventHelper.Purchase(info);

    public override void VerbosePurchase(PaymentPurchaseInfo info) => AnalyticsEventHelper.VerbosePurchase(info);
}
