/*
 * Holds an on or off state and shows it either as a drawn switch with a sliding knob or, if Mark
 * is set, by turning that object on and off. A click flips IsOn, which updates the mark, raises
 * Changed and is then reported to a listener among the parents. The state changes at once; Update
 * lets the drawn knob catch up over the next frames.
 */
using System.Numerics;
using Engine.Content;
using Engine.Overlay;

namespace Engine.UI;

/// <summary>A switch that is on or off.</summary>
public sealed class Toggle : Control
{
    private const float Width = 112;
    private const float Height = 60;
    private const float Edge = 6;
    private const float Knob = 25;
    private const float SlideTime = 0.12f; // seconds

    private bool _isOn;
    /// <summary>
    /// How far the knob has gone, from 0 for off to 1 for on.
    /// </summary>
    private float _slide;

    /// <summary>It was switched, by a player or by code.</summary>
    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value) return;
            _isOn = value;
            // Comes before the event, so that a listener finds both state and mark already
            // switched.
            ShowMark();
            Changed?.Invoke(value);
        }
    }

    /// <summary>Shown while it is on, in place of the usual switch.</summary>
    public SceneObject? Mark { get; set; }

    /// <summary>Changes it without telling anyone.</summary>
    public void SetQuietly(bool isOn)
    {
        _isOn = isOn;
        ShowMark();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Puts the knob at its end straight away, so that enabling the toggle plays no slide.
        _slide = _isOn ? 1 : 0;
        ShowMark();
    }

    protected override void Update()
    {
        // A frame of 0.03 seconds gives a step of 0.25, so the whole way takes four; Min and Max
        // below stop it at the target.
        float target = _isOn ? 1 : 0, step = (float)Host.Clock.UnscaledDeltaTime / SlideTime;
        _slide = _slide < target ? MathF.Min(target, _slide + step) : MathF.Max(target, _slide - step);
    }

    protected internal override float Measure(int axis) =>
        Mark is not null ? base.Measure(axis) : axis == 0 ? Width : Height;

    protected internal override void Draw(in Pen pen)
    {
        base.Draw(pen);
        if (Mark is not null) return;
        var theme = Host.Content.Theme;
        Paint off = theme.Find<Paint>("empty") ?? new Paint(), on = theme.Find<Paint>("go") ?? new Paint();
        var place = Rect.Around(Place.Rect.Center, new Vector2(Width, Height));
        var face = Color.Lerp(off.Face, on.Face, _slide);
        var edge = Color.Lerp(Color.Lerp(off.Face, off.Text, 0.3f), on.Edge, _slide);
        pen.Shape(place, Height / 2, new ShapePaint(edge * Color));
        pen.Shape(place with { Height = Height - Edge }, Height / 2, new ShapePaint(face * Color));
        // The centre moves from 30 to 82 across the width of 112, half a height from either end.
        var knob = new Vector2(place.X + (Height / 2) + (_slide * (Width - Height)), place.Y + (Height / 2) - 2);
        pen.Shape(Rect.Around(knob, new Vector2(Knob * 2)), Knob, new ShapePaint(edge * Color));
        pen.Shape(Rect.Around(knob + new Vector2(0, 5), new Vector2(Knob * 2)), Knob, new ShapePaint(Color));
    }

    protected internal override void OnReleased(bool isClick)
    {
        if (!isClick || !IsUsable) return;
        IsOn = !IsOn;
        // A listener of Changed may have destroyed the toggle by now. Setting IsOn in code doesn't
        // reach this listener.
        if (!IsDestroyed) GetInParents<IButtonListener>()?.OnToggleEvent(this);
    }

    private void ShowMark()
    {
        if (!Mark.IsGone()) Mark.SetActive(_isOn);
    }
}
