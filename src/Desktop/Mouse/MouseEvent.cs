using System.Numerics;

namespace Desktop.Mouse;

/// <summary>The left button went down or up, or the wheel turned.</summary>
/// <param name="Place">In the window, from its top left.</param>
/// <param name="Notches">More than 0 turns away from the player.</param>
internal readonly record struct MouseEvent(MouseEvent.EKind Kind, Vector2 Place, float Notches = 0)
{
    public enum EKind
    {
        Down,
        Up,
        Wheel,
    }
}
