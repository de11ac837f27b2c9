using System.Numerics;

namespace Engine.UI;

/// <summary>
/// Shows a part of what it holds and lets a player drag it on. Its first child is the content; a mask on the same object
/// keeps the rest out of sight.
/// </summary>
public sealed class ScrollView : LayoutGroup
{
    private const float WheelStep = 120; // units for a notch
    private const float Slowing = 4.5f; // a second
    private const float Springing = 12;
    private const float Overshoot = 0.4f;
    private const float Still = 4; // units a second

    private float _offset;
    private float _speed;
    private float? _target;
    private Vector2? _held;
    private double _heldAt;

    /// <summary>The position changed.</summary>
    public event Action<float>? Scrolled;

    /// <summary>Sideways instead of up and down.</summary>
    public bool IsHorizontal { get; set; }

    /// <summary>Comes to rest only at multiples of this length; 0 rests anywhere.</summary>
    public float Snap { get; set; }

    /// <summary>From 0 at the end to 1 at the top; sideways from 0 at the left to 1 at the right.</summary>
    public float Position
    {
        get => Length <= 0 ? (IsHorizontal ? 0 : 1) : IsHorizontal ? _offset / Length : 1 - (_offset / Length);
        set
        {
            _target = null;
            _speed = 0;
            MoveTo((IsHorizontal ? value : 1 - value) * Length);
        }
    }

    public RectTransform? Content => Place.ChildCount > 0 ? Place.Child(0) as RectTransform : null;

    public bool IsInteractable { get; set; } = true;

    protected override bool IsUsuallyTouchable => true;

    protected internal override bool TakesPress => true;

    /// <summary>How far the content can move.</summary>
    private float Length => Content is { } content ? MathF.Max(0, content.Size[Axis] - Place.Size[Axis] + PaddingAlong(Axis)) : 0;

    private int Axis => IsHorizontal ? 0 : 1;

    /// <summary>Glides until an element of the content stands in the middle.</summary>
    public void GlideTo(RectTransform element)
    {
        if (Content is null) return;
        var middle = Place.ToLocal(new Vector2(element.Position.X, element.Position.Y)) - Place.Rect.Center;
        _target = Math.Clamp(_offset + (IsHorizontal ? middle.X : -middle.Y), 0, Length);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (Get<Mask>() is null) SceneObject.Add<Mask>();
    }

    protected internal override bool Arrange(int axis)
    {
        if (Content is not { } content) return false;
        float room = Place.Size[axis] - PaddingAlong(axis);
        float length = axis == Axis ? MathF.Max(content.Wanted[axis], room) : room;
        float start = axis == 0
            ? StartOf(0) - (IsHorizontal ? _offset : 0)
            : Place.Size.Y - Inner.W - length + (IsHorizontal ? 0 : _offset);
        content.Assign(axis, start, length);
        return true;
    }

    protected override void Update()
    {
        if (_held is not null) return;
        float seconds = (float)Host.Clock.UnscaledDeltaTime;
        if (_target is { } target)
        {
            MoveTo(_offset + ((target - _offset) * MathF.Min(1, Springing * seconds)));
            if (MathF.Abs(target - _offset) < 0.5f) _target = null;
            return;
        }

        if (_speed != 0)
        {
            MoveTo(_offset + (_speed * seconds));
            _speed *= MathF.Max(0, 1 - (Slowing * seconds));
            if (MathF.Abs(_speed) < Still) Rest();
        }

        float end = Math.Clamp(_offset, 0, Length);
        if (end == _offset) return;
        _speed = 0;
        MoveTo(MathF.Abs(end - _offset) < 0.5f ? end : _offset + ((end - _offset) * MathF.Min(1, Springing * seconds)));
    }

    protected internal override void OnPressed(Vector2 screen)
    {
        _held = screen;
        _heldAt = Host.Clock.UnscaledTime;
        _target = null;
        _speed = 0;
    }

    protected internal override void OnDragged(Vector2 screen)
    {
        if (_held is not { } before || !IsInteractable) return;
        float moved = (IsHorizontal ? before.X - screen.X : screen.Y - before.Y) / Canvases.PixelsPerUnit;
        // Past the end it follows more and more slowly.
        if (_offset < 0 || _offset > Length) moved *= Overshoot;
        MoveTo(_offset + moved);
        double now = Host.Clock.UnscaledTime, passed = now - _heldAt;
        if (passed > 0) _speed = float.Lerp(_speed, moved / (float)passed, 0.6f);
        _held = screen;
        _heldAt = now;
    }

    protected internal override void OnReleased(bool isClick)
    {
        // Held still before it was let go, it stays.
        if (Host.Clock.UnscaledTime - _heldAt > 0.1) _speed = 0;
        _held = null;
        if (MathF.Abs(_speed) < Still) Rest();
    }

    internal void TurnWheel(float notches)
    {
        if (IsInteractable) _target = Math.Clamp((_target ?? _offset) - (notches * WheelStep), 0, Length);
    }

    private void Rest()
    {
        _speed = 0;
        if (Snap > 0 && _offset >= 0 && _offset <= Length) _target = Math.Clamp(MathF.Round(_offset / Snap) * Snap, 0, Length);
    }

    private void MoveTo(float offset)
    {
        if (_offset == offset) return;
        _offset = offset;
        if (Content is not null) Arrange(Axis);
        Scrolled?.Invoke(Position);
    }
}
