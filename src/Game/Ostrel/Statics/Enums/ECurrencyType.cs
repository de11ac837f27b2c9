namespace Ostrel.Statics;

/// <summary>What a price is paid in. <see cref="RV"/> is paid by watching videos.</summary>
public enum ECurrencyType
{
    Unknown = 0,
    Coin = 1,
    Gem = 2,
    RV = 3,
    Key = 4,
    Cash = 5,
    Apple = 6,
}
