using System.Numerics;

namespace Engine.UI;

/// <summary>What happened to the mouse, finger or keyboard, in the order in which it happened.</summary>
internal readonly record struct PointerEvent(
    PointerEvent.EKind Kind, Vector2 Place, float Wheel = 0, string Text = "", EKey Key = default)
{
    public enum EKind
    {
        Move,
        Down,
        Up,
        Held,
        Wheel,
        Text,
        Key,
    }
}
