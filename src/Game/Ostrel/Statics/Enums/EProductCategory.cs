namespace Ostrel.Statics;

/// <summary>How often a product can be bought.</summary>
public enum EProductCategory
{
    Unknown = 0,
    Consumable = 1,
    Nonconsumable = 2,
    Subscription = 3,
}
