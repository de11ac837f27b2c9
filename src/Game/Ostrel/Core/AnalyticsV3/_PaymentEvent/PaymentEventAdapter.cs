/*
 * Gives payment adapters empty defaults, so that each overrides only the calls its service takes.
 */
namespace Ostrel.Core.AnalyticsV3;

public abstract class PaymentEventAdapter() : BaseEventAdapter("AnalyticsV3.PaymentEvent.Adapter")
{
    public virtual void Purchase(PaymentPurchaseInfo info) => DoNothing();

    public virtual void VerbosePurchase(PaymentPurchaseInfo info) => DoNothing();
}
