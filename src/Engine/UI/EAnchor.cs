namespace Engine.UI;

/// <summary>A point of the parent to which an element holds, with the same point of its own.</summary>
public enum EAnchor
{
    Center,
    Left,
    Right,
    Top,
    Bottom,
    TopLeft,
    TopRight,
    BottomLeft,
    BottomRight,
}
