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

    // Sooner nobody has seen what a click has brought.
    private const double DoubleClickTime = 0.25; // seconds

    private readonly Host _host;
    private readonly Queue<PointerEvent> _events = new();
    private Widget? _pressed;
    private ScrollView? _scrolled;
    private InputField? _focused;
    private Vector2 _pressedAt;
    private Widget? _clicked;
    private double _doubleClickEnd;

    /// <summary>A key that does something besides typing, whoever takes what is typed.</summary>
    public event Action<EKey>? KeyPressed;

    internal Pointer(Host host)
    {
        _host = host;
        // Whoever lets go elsewhere has let go here too.
        host.PauseChanged += _ => LetGo(canClick: false);
    }

    /// <summary>In pixels of the game's screen.</summary>
    public Vector2 Position { get; private set; }

    public bool IsDown { get; private set; }

    /// <summary>A press began in this frame.</summary>
    public bool IsPressStart { get; private set; }

    /// <summary>A press ended in this frame, about where it began.</summary>
    public bool IsClick { get; private set; }

    /// <summary>Somebody moved, pressed, typed or held something in this frame.</summary>
    public bool IsInUse { get; private set; }

    /// <summary>From where the last press began.</summary>
    public Vector2 Moved => Position - _pressedAt;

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

    /// <summary>
    /// Says that it is down, for those who missed the press: it clicks nothing any more, but whoever steers may take it.
    /// </summary>
    public void Hold(Vector2 screen) => _events.Enqueue(new PointerEvent(PointerEvent.EKind.Held, screen));

    /// <param name="screen">Where the pointer is.</param>
    /// <param name="notches">More than 0 turns away from the player.</param>
    public void TurnWheel(Vector2 screen, float notches) =>
        _events.Enqueue(new PointerEvent(PointerEvent.EKind.Wheel, screen, notches));

    public void Type(string text) => _events.Enqueue(new PointerEvent(PointerEvent.EKind.Text, Position, Text: text));

    public void Press(EKey key) => _events.Enqueue(new PointerEvent(PointerEvent.EKind.Key, Position, Key: key));

    /// <summary>Gives a widget the press that lies on it and belongs to nobody else, as when it began before the widget came.</summary>
    internal void GiveHeld(Widget widget)
    {
        if (!IsDown || !_scrolled.IsGone() || (!_pressed.IsGone() && _pressed != widget) || FindTaker() != widget) return;
        _pressed = widget;
        _pressedAt = Position;
        widget.OnPressed(Position);
    }

    internal void Pass()
    {
        IsPressStart = IsClick = false;
        IsInUse = IsDown || _events.Count > 0;
        for (int count = _events.Count; count > 0; count--)
        {
            // A quick tap in a long frame: what its click opens, and the next press shall close, would close at once.
            if (IsPressStart && _events.Peek().Kind == PointerEvent.EKind.Up) break;
            try
            {
                Pass(_events.Dequeue());
            }
            catch (Exception e) when (_host.Survives(e, _pressed))
            {
            }
        }

        if (_pressed.IsGone() || !_pressed.IsActiveAndEnabled) _pressed = null;
        // What is gone would keep its whole screen in memory until the pointer moves.
        if (Hovered.IsGone()) Hovered = null;
        if (_clicked.IsGone()) _clicked = null;
        if (_focused.IsGone()) _focused = null;
    }

    // What lies on a button presses the button: its text, its icon.
    private static Widget? Taker(Widget? touched)
    {
        for (var place = touched?.Place; place is not null; place = place.Parent as RectTransform)
        {
            foreach (var widget in place.Widgets)
                if (widget is { TakesPress: true, IsActiveAndEnabled: true }) return widget;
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
            case PointerEvent.EKind.Held:
                IsDown = true;
                break;
            case PointerEvent.EKind.Wheel:
                FindScroll(FindTouched(), isSideways: false)?.TurnWheel(happened.Wheel);
                break;
            case PointerEvent.EKind.Text:
                _focused?.Type(happened.Text);
                break;
            case PointerEvent.EKind.Key:
                _focused?.Press(happened.Key);
                KeyPressed?.Invoke(happened.Key);
                break;
        }
    }

    private Widget? FindTouched() => _host.Canvases.FindTopmost(Position);

    private Widget? FindTaker() => Taker(FindTouched());

    private void Press()
    {
        IsDown = IsPressStart = true;
        bool isSecond = _host.Clock.UnscaledTime < _doubleClickEnd && Moved.Length() <= DragDistance;
        _pressedAt = Position;
        var touched = FindTouched();
        _pressed = Hovered = Taker(touched);
        // A double click means one button. Another one that stands there since, such as the next offer, isn't pressed by it.
        if (isSecond && _pressed is Control && _pressed != _clicked) _pressed = null;
        if (_pressed != _focused) Focused = null;
        touched?.GetInParents<ScrollView>()?.Halt();
        _pressed?.OnPressed(Position);
    }

    private void Drag()
    {
        if (_scrolled is null && !_pressed.IsGone() && !_pressed.TakesDrag && Moved.Length() > DragDistance)
            BeginScroll(_pressed);
        var dragged = _scrolled ?? _pressed;
        if (!dragged.IsGone()) dragged.OnDragged(Position);
    }

    // The list around a button takes the press over once it becomes a drag.
    private void BeginScroll(Widget pressed)
    {
        _scrolled = FindScroll(pressed, isSideways: MathF.Abs(Moved.X) > MathF.Abs(Moved.Y));
        if (_scrolled is null) return;
        _pressed = null;
        pressed.OnReleased(isClick: false);
        _scrolled.OnDragBegan(Position);
    }

    // Of a carousel in a list each takes the drags along its own way.
    private static ScrollView? FindScroll(Widget? touched, bool isSideways)
    {
        ScrollView? nearest = null;
        for (var place = touched?.Place; place is not null; place = place.Parent as RectTransform)
        {
            foreach (var widget in place.Widgets)
            {
                if (widget is not ScrollView { IsInteractable: true, IsActiveAndEnabled: true } scroll) continue;
                if (scroll.IsHorizontal == isSideways) return scroll;
                nearest ??= scroll;
            }
        }

        return nearest;
    }

    private void Release()
    {
        LetGo(canClick: true);
        Hovered = FindTaker();
    }

    private void LetGo(bool canClick)
    {
        if (!IsDown) return;
        IsDown = false;
        IsClick = canClick && Moved.Length() <= DragDistance;
        var (pressed, scrolled) = (_pressed, _scrolled);
        (_pressed, _scrolled) = (null, null);
        if (!scrolled.IsGone()) scrolled.OnDragEnded();
        if (pressed.IsGone()) return;
        // A press that slid off is taken back.
        bool isClick = canClick && pressed.IsActiveAndEnabled && FindTaker() == pressed;
        if (isClick && pressed is Control { IsUsable: true })
            (_clicked, _doubleClickEnd) = (pressed, _host.Clock.UnscaledTime + DoubleClickTime);
        pressed.OnReleased(isClick);
    }
}
