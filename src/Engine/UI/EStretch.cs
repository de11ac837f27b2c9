namespace Engine.UI;

/// <summary>Along which sides an element grows with its parent.</summary>
public enum EStretch
{
    None,
    Width,
    Height,
    All,
}
