namespace Engine.UI;

/// <summary>From where a picture fills up.</summary>
public enum EFill
{
    Left,
    Right,
    Bottom,
    Top,
    Clockwise,
    Counterclockwise,
}
