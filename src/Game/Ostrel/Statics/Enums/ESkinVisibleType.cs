namespace Ostrel.Statics;

/// <summary>Who sees a skin in the skin shop.</summary>
public enum ESkinVisibleType
{
    Unknown = 0,
    Always = 1,
    OwnerOnly = 2,
    Never = 3,
}
