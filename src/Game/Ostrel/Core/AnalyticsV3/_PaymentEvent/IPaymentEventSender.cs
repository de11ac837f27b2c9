namespace Ostrel.Core.AnalyticsV3;

/// <summary>Reports what was bought for real money.</summary>
public interface IPaymentEventSender
{
    /// <summary>Counts a completed purchase and reports it, once for each transaction.</summary>
    void Purchase(PaymentPurchaseInfo info);

    /// <summary>Reports its details, each time.</summary>
    void VerbosePurchase(PaymentPurchaseInfo info);
}
