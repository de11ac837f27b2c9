namespace Ostrel.Statics;

/// <summary>How a skin can be kept after its free trial.</summary>
public enum EFreeSkinCurrencyType
{
    Unknown = 0,
    ShopCost = 1,
    RV = 2,
}
