namespace Ostrel.UI;

/// <summary>The side at which an element fits its parent.</summary>
public enum EMatchMode
{
    Width,
    Height,

    /// <summary>The one that leaves no part outside.</summary>
    Expand,
}
