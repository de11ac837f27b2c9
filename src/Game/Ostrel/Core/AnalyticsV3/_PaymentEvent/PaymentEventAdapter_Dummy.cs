namespace Ostrel.Core.AnalyticsV3;

/// <summary>Only writes into the log what a service would hear.</summary>
public sealed class PaymentEventAdapter_Dummy : PaymentEventAdapter
{
    public override void Purchase(PaymentPurchaseInfo info) => Note($"{info}");

    public override void VerbosePurchase(PaymentPurchaseInfo info) => Note($"{info}");
}
