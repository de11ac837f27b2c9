using System.Numerics;

namespace Engine.UI;

/// <summary>
/// Shows a part of what it holds and lets a player drag it on. Its first child is the content; a mask on the same object
/// keeps the rest out of sight. How far it is scrolled is where the content stands, so moving the content scrolls too.
/// </summary>
public class ScrollView : LayoutGroup
{
    private const float WheelStep = 120; // units for a notch
    private const float Slowing = 4.5f; // a second
    private const float Springing = 12;
    private const float Overshoot = 0.4f;
    private const float Still = 4; // units a second
    private const double HoldTime = 0.1; // seconds after which a held content has no speed any more

    private RectTransform? _content;
    private float? _target;
    private Vector2? _held;
    private double _heldAt;

    /// <summary>The position changed.</summary>
    public event Action<float>? Scrolled;

    /// <summary>A player begins to drag the content; <see cref="Pointer.Moved"/> tells in which direction.</summary>
    public event Action? DragBegan;

    public event Action? DragEnded;

    /// <summary>Sideways instead of up and down.</summary>
    public bool IsHorizontal { get; set; }

    /// <summary>Comes to rest only at multiples of this length; 0 rests anywhere.</summary>
    public float Snap { get; set; }

    /// <summary>Whether a player can move it. Code always can.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>From 0 at the end to 1 at the top; sideways from 0 at the left to 1 at the right.</summary>
    public float Position
    {
        get
        {
            float length = SettledLength;
            return length <= 0 ? (IsHorizontal ? 0 : 1) : IsHorizontal ? Offset / length : 1 - (Offset / length);
        }
        set
        {
            Halt();
            MoveTo((IsHorizontal ? value : 1 - value) * SettledLength);
        }
    }

    /// <summary>Units a second that it glides on, towards the end for more than 0.</summary>
    public float Speed { get; private set; }

    public bool IsDragged => _held is not null;

    public RectTransform? Content => Place.ChildCount > 0 ? Place.Child(0) as RectTransform : null;

    protected override bool IsUsuallyTouchable => true;

    protected internal override bool TakesPress => true;

    /// <summary>How far the content can move.</summary>
    private float Length => Content is { } content ? MathF.Max(0, content.Size[Axis] - Place.Size[Axis] + PaddingAlong(Axis)) : 0;

    private float SettledLength
    {
        get
        {
            Canvases.Settle(Place);
            return Length;
        }
    }

    private int Axis => IsHorizontal ? 0 : 1;

    /// <summary>How far the content has moved from its beginning.</summary>
    private float Offset => _content is null ? 0 : IsHorizontal ? Inner.X - _content.OffsetMin.X : _content.OffsetMax.Y + Inner.W;

    /// <summary>Glides until an element of the content stands in the middle.</summary>
    public void GlideTo(RectTransform element) => _target = OffsetOf(element, SettledLength);

    /// <summary>The <see cref="Position"/> at which an element of the content stands in the middle, as far as the content goes.</summary>
    public float PositionOf(RectTransform element)
    {
        float length = SettledLength;
        if (length <= 0) return Position;
        float share = OffsetOf(element, length) / length;
        return IsHorizontal ? share : 1 - share;
    }

    /// <summary>Stays where it is.</summary>
    public void Halt()
    {
        _target = null;
        Speed = 0;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (Get<Mask>() is null) SceneObject.Add<Mask>();
    }

    protected override void OnDisabled()
    {
        _held = null;
        Halt();
        base.OnDisabled();
    }

    protected internal override bool Arrange(int axis)
    {
        if (Content is not { } content) return false;
        if (_content != content) Adopt(content);
        float room = Place.Size[axis] - PaddingAlong(axis);
        float length = axis == Axis ? MathF.Max(content.Wanted[axis], room) : room;
        float offset = axis == Axis ? Offset : 0;
        content.Assign(axis, axis == 0 ? StartOf(0) - offset : Place.Size.Y - Inner.W - length + offset, length);
        return true;
    }

    protected override void Update()
    {
        if (_held is not null) return;
        float seconds = (float)Host.Clock.UnscaledDeltaTime;
        if (_target is { } target)
        {
            MoveTo(Offset + ((target - Offset) * MathF.Min(1, Springing * seconds)));
            if (MathF.Abs(target - Offset) < 0.5f) _target = null;
            return;
        }

        if (Speed != 0)
        {
            MoveTo(Offset + (Speed * seconds));
            Speed *= MathF.Max(0, 1 - (Slowing * seconds));
            if (MathF.Abs(Speed) < Still) Rest();
        }

        float beyond = Offset - Math.Clamp(Offset, 0, Length);
        if (MathF.Abs(beyond) < 0.01f) return;
        Speed = 0;
        MoveTo(Offset - (MathF.Abs(beyond) < 0.5f ? beyond : beyond * MathF.Min(1, Springing * seconds)));
    }

    protected internal virtual void OnDragBegan(Vector2 screen)
    {
        _held = screen;
        _heldAt = Host.Clock.UnscaledTime;
        Halt();
        DragBegan?.Invoke();
    }

    protected internal virtual void OnDragEnded()
    {
        if (Host.Clock.UnscaledTime - _heldAt > HoldTime) Speed = 0;
        _held = null;
        if (MathF.Abs(Speed) < Still) Rest();
        DragEnded?.Invoke();
    }

    protected internal override void OnDragged(Vector2 screen)
    {
        if (_held is not { } before) return;
        float moved = (IsHorizontal ? before.X - screen.X : screen.Y - before.Y) / Canvases.PixelsPerUnit;
        // Past the end it follows more and more slowly.
        if (Offset < 0 || Offset > Length) moved *= Overshoot;
        MoveTo(Offset + moved);
        double now = Host.Clock.UnscaledTime, passed = now - _heldAt;
        if (passed > 0) Speed = float.Lerp(Speed, moved / (float)passed, 0.6f);
        _held = screen;
        _heldAt = now;
    }

    internal void TurnWheel(float notches)
    {
        _target = Snapped((_target ?? Offset) - (notches * MathF.Max(WheelStep, Snap)));
    }

    private float OffsetOf(RectTransform element, float length)
    {
        var middle = Place.ToLocal(element.ToScreen(element.Rect.Center)) - Place.Rect.Center;
        return Math.Clamp(Offset + (IsHorizontal ? middle.X : -middle.Y), 0, length);
    }

    // Held at the corner where it begins, it stands at 0 until it is scrolled.
    private void Adopt(RectTransform content)
    {
        _content = content;
        content.Pivot = Vector2.UnitY;
        content.AnchorMin = content.AnchorMax = Vector2.UnitY;
        content.AnchoredPosition = new Vector2(Inner.X, -Inner.W);
    }

    private void Rest()
    {
        Speed = 0;
        if (Snap > 0 && Offset >= 0 && Offset <= Length) _target = Snapped(Offset);
    }

    private float Snapped(float offset) => Math.Clamp(Snap > 0 ? MathF.Round(offset / Snap) * Snap : offset, 0, Length);

    private void MoveTo(float offset)
    {
        float way = offset - Offset;
        if (way == 0 || _content is null) return;
        _content.AnchoredPosition += IsHorizontal ? new Vector2(-way, 0) : new Vector2(0, way);
        Scrolled?.Invoke(Position);
    }
}
