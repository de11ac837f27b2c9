using System.Numerics;

namespace Engine.UI;

/// <summary>
/// The mouse or finger, and the keyboard. A window tells what happens, in pixels of the game's screen; widgets hear of it
/// at the start of the next frame.
/// </summary>
public sealed class Pointer
{
    // A finger never holds quite still.
    private const float DragDistance = 18; // pixels

    private readonly Canvases _canvases;
    private readonly Queue<PointerEvent> _events = new();
    private Widget? _pressed;
    private ScrollView? _scroll;
    private InputField? _focused;
    private Vector2 _pressedAt;

    internal Pointer(Canvases canvases) => _canvases = canvases;

    /// <summary>In pixels of the game's screen.</summary>
    public Vector2 Position { get; private set; }

    public bool IsDown { get; private set; }

    /// <summary>What the pointer is over.</summary>
    public Widget? Hovered { get; private set; }

    /// <summary>Takes what is typed.</summary>
    public InputField? Focused
    {
        get => _focused;
        set
        {
            if (_focused == value) return;
            var before = _focused;
            _focused = value;
            if (!before.IsGone()) before.Finish();
        }
    }

    public void Move(Vector2 screen) => _events.Enqueue(new PointerEvent(PointerEvent.EKind.Move, screen));

    public void Press(Vector2 screen) => _events.Enqueue(new PointerEvent(PointerEvent.EKind.Down, screen));

    public void Release(Vector2 screen) => _events.Enqueue(new PointerEvent(PointerEvent.EKind.Up, screen));

    /// <param name="screen">Where the pointer is.</param>
    /// <param name="notches">More than 0 turns away from the player.</param>
    public void TurnWheel(Vector2 screen, float notches) => _events.Enqueue(new PointerEvent(PointerEvent.EKind.Wheel, screen, notches));

    public void Type(string text) => _events.Enqueue(new PointerEvent(PointerEvent.EKind.Text, Position, Text: text));

    public void Press(EKey key) => _events.Enqueue(new PointerEvent(PointerEvent.EKind.Key, Position, Key: key));

    internal void Pass()
    {
        for (int count = _events.Count; count > 0; count--) Pass(_events.Dequeue());
        if (_pressed.IsGone() || !_pressed.IsActiveAndEnabled) _pressed = null;
    }

    // What lies on a button presses the button: its text, its icon.
    private static Widget? Taker(Widget? touched)
    {
        for (var place = touched?.Place; place is not null; place = place.Parent as RectTransform)
        {
            foreach (var widget in place.Widgets)
                if (widget.TakesPress) return widget;
        }

        return null;
    }

    private void Pass(in PointerEvent happened)
    {
        if (happened.Kind is not (PointerEvent.EKind.Text or PointerEvent.EKind.Key)) Position = happened.Place;
        switch (happened.Kind)
        {
            case PointerEvent.EKind.Move:
                if (IsDown) Drag();
                else Hovered = FindTaker();
                break;
            case PointerEvent.EKind.Down:
                Press();
                break;
            case PointerEvent.EKind.Up:
                Release();
                break;
            case PointerEvent.EKind.Wheel:
                FindTouched()?.GetInParents<ScrollView>()?.TurnWheel(happened.Wheel);
                break;
            case PointerEvent.EKind.Text:
                _focused?.Type(happened.Text);
                break;
            case PointerEvent.EKind.Key:
                _focused?.Press(happened.Key);
                break;
        }
    }

    private Widget? FindTouched() => _canvases.FindAt(Position) is [var top, ..] ? top : null;

    private Widget? FindTaker() => Taker(FindTouched());

    private void Press()
    {
        IsDown = true;
        _pressedAt = Position;
        _pressed = Hovered = FindTaker();
        if (_pressed != _focused) Focused = null;
        _scroll = _pressed?.TakesDrag == false ? _pressed.GetInParents<ScrollView>() : null;
        _pressed?.OnPressed(Position);
    }

    private void Drag()
    {
        if (_scroll is not null && _scroll != _pressed && Vector2.Distance(Position, _pressedAt) > DragDistance)
        {
            _pressed?.OnReleased(isClick: false);
            _pressed = _scroll;
            _scroll.OnPressed(Position);
        }

        if (!_pressed.IsGone()) _pressed.OnDragged(Position);
    }

    private void Release()
    {
        IsDown = false;
        var pressed = _pressed;
        _pressed = null;
        _scroll = null;
        // A press that slid off is taken back.
        if (!pressed.IsGone()) pressed.OnReleased(pressed.IsActiveAndEnabled && FindTaker() == pressed);
        Hovered = FindTaker();
    }
}
