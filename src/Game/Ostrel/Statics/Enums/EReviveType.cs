namespace Ostrel.Statics;

/// <summary>What a second life was paid with.</summary>
public enum EReviveType
{
    RV = 0,
    VIP = 1,
    GEM = 2,
}
