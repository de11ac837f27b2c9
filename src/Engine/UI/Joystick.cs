using System.Numerics;
using Engine.Overlay;

namespace Engine.UI;

/// <summary>A stick on the screen. It stands where the press began, and its knob follows the finger or mouse.</summary>
public sealed class Joystick : Widget
{
    private const float Base = 110;
    private const float Knob = 54;
    private const float Reach = 80;
    private const float RimWidth = 6;
    private const float HeldAlpha = 0.45f;
    private const float InvitingPull = 0.65f; // of its reach
    private const float InvitingSpeed = 2.4f; // radians a second

    private Vector2? _center;
    private Vector2 _knob;
    private Vector2 _flick;
    private long _flickFrame = -1;

    /// <summary>The first press (true) and the letting go (false).</summary>
    public event Action<bool>? HeldChanged;

    public bool IsHeld => _center is not null;

    /// <summary>
    /// Where the knob is pulled, with a length of up to 1. Zero when nobody holds it, but not before the frame in which it was
    /// let go is over: a flick may be shorter than a frame.
    /// </summary>
    public Vector2 Direction => _center is { } center ? (_knob - center) / Reach
        : _flickFrame == Host.Clock.Frame ? _flick : Vector2.Zero;

    /// <summary>Where on the screen it was taken the last time. None before the first.</summary>
    public Vector2? TakenAt { get; private set; }

    /// <summary>Where on the screen the finger is that holds it, or let it go.</summary>
    public Vector2? HeldAt { get; private set; }

    /// <summary>Where it waits for a press, from the middle of its place.</summary>
    public Vector2 RestingPlace { get; set; }

    /// <summary>The knob circles until somebody takes it: so one sees without a word what it is for.</summary>
    public bool Invites { get; set; }

    /// <summary>Whether it can be seen; it works either way.</summary>
    public bool IsShown { get; set; } = true;

    private Vector2 Invitation
    {
        get
        {
            if (!Invites) return Vector2.Zero;
            var (y, x) = MathF.SinCos((float)(Host.Clock.UnscaledTime % MathF.Tau) * InvitingSpeed);
            return new Vector2(x, y) * (Reach * InvitingPull);
        }
    }

    protected override bool IsUsuallyTouchable => true;

    protected internal override bool TakesPress => true;

    protected internal override bool TakesDrag => true;

    /// <summary>Lets go, as when the match pauses under a held finger.</summary>
    public void Release()
    {
        if (_center is null) return;
        _center = null;
        HeldChanged?.Invoke(false);
    }

    protected internal override void Draw(in Pen pen)
    {
        if (!IsShown || Color.A <= 0) return;
        var center = _center ?? RestingPlace;
        var knob = _center is null ? center + Invitation : _knob;
        var area = Rect.Around(center, new Vector2(Base * 2));
        pen.Shape(area, Base, new ShapePaint(Color.WithAlpha(0.22f * Color.A)));
        pen.Shape(area, Base, new ShapePaint(Color.WithAlpha(0.8f * Color.A)) { Line = RimWidth });
        // Who holds it looks at what is below it.
        float alpha = Color.A * (IsHeld ? HeldAlpha : 1);
        var shadow = Host.Content.Theme.Shadow;
        pen.Shape(Rect.Around(knob - new Vector2(0, 6), new Vector2(Knob * 2)), Knob, new ShapePaint(shadow.WithAlpha(shadow.A * alpha)));
        pen.Shape(Rect.Around(knob, new Vector2(Knob * 2)), Knob, new ShapePaint(Color.WithAlpha(alpha)));
    }

    // A finger that was down before the stick came steers too, from where it is.
    protected override void Update()
    {
        if (!IsHeld) Host.Pointer.GiveHeld(this);
    }

    protected override void OnDisabled()
    {
        Release();
        base.OnDisabled();
    }

    protected internal override void OnPressed(Vector2 screen)
    {
        Invites = false;
        TakenAt = HeldAt = screen;
        _center = _knob = Place.ToLocal(screen);
        HeldChanged?.Invoke(true);
    }

    protected internal override void OnDragged(Vector2 screen)
    {
        if (_center is not { } center) return;
        HeldAt = screen;
        var pull = Place.ToLocal(screen) - center;
        // The stick is drawn along, so that turning back takes no long way.
        float length = pull.Length();
        if (length > Reach) center += pull * (1 - (Reach / length)) * 0.35f;
        pull = Place.ToLocal(screen) - center;
        length = pull.Length();
        _center = center;
        _knob = center + (length > Reach ? pull * (Reach / length) : pull);
    }

    protected internal override void OnReleased(bool isClick)
    {
        (_flick, _flickFrame) = (Direction, Host.Clock.Frame);
        Release();
    }
}
