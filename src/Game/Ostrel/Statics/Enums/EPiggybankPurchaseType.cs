namespace Ostrel.Statics;

/// <summary>How piggy banks are broken.</summary>
public enum EPiggybankPurchaseType
{
    None = 0,
    RV = 1,
    IAP = 2,
}
