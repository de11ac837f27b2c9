/*
 * Keeps a number between two limits and draws it as a filled bar or, with HasKnob, as a track with
 * a knob that follows the pointer. Presses and drags turn a screen point into a share of the way
 * from Min to Max and set Value, which raises Changed when the number moves. Drawing goes the
 * other way, from Value through Share to a width or a knob position.
 */
using System.Numerics;
using Engine.Content;
using Engine.Overlay;

namespace Engine.UI;

/// <summary>A bar that shows a number between two others. With a knob, a player can set it.</summary>
public sealed class Slider : Control
{
    private const float Knob = 56;
    private const float Track = 22;
    private const float Inset = 4;

    /// <summary>
    /// Kept as given, neither rounded nor clamped: 12 under a Max of 10 reads as 10, and as 12 once
    /// Max is 20.
    /// </summary>
    private float _value;

    public event Action<float>? Changed;

    public float Min { get; set; }

    public float Max { get; set; } = 1;

    public float Value
    {
        // Only now within its limits: content may give them after the value.
        get => Math.Clamp(IsWhole ? MathF.Round(_value) : _value, MathF.Min(Min, Max), MathF.Max(Min, Max));
        set
        {
            // Compares what can be read, not what is stored: going from 12 to 15 under a Max of 10
            // tells nobody.
            float old = Value;
            _value = value;
            if (Value != old) Changed?.Invoke(Value);
        }
    }

    /// <summary>Takes only whole numbers.</summary>
    public bool IsWhole { get; set; }

    /// <summary>Can be moved by hand.</summary>
    public bool HasKnob { get; set; }

    public Paint? Paint { get; set; }

    /// <summary>How far it is from the first number (0) to the last (1).</summary>
    public float Share => Max == Min ? 0 : (Value - Min) / (Max - Min);

    protected override bool IsUsuallyTouchable => HasKnob;

    protected internal override bool TakesPress => HasKnob;

    protected internal override bool TakesDrag => true;

    protected internal override void Draw(in Pen pen)
    {
        base.Draw(pen);
        var theme = Host.Content.Theme;
        var paint = Paint ?? theme.Find<Paint>(HasKnob ? "sky" : "go") ?? new Paint();
        var track = theme.Find<Paint>("empty")?.Face ?? Color.White;
        var room = Place.Rect;
        if (HasKnob) DrawKnob(pen, paint, track, room);
        else DrawBar(pen, paint, Surface is null ? track : Color.Clear, room);
    }

    protected internal override float Measure(int axis) =>
        axis == 0 ? MathF.Max(base.Measure(0), 200) : MathF.Max(base.Measure(1), HasKnob ? Knob + 4 : 38);

    protected internal override void OnPressed(Vector2 screen) => OnDragged(screen);

    protected internal override void OnDragged(Vector2 screen)
    {
        if (!IsUsable) return;
        var room = Place.Rect;
        // The knob's centre travels the width less one Knob, starting half a knob in. At a width
        // of 256, a point 128 in gives (128 - 28) / 200 = 0.5. The floor of 1 keeps a place no
        // wider than the knob from dividing by zero or less.
        float share = (Place.ToLocal(screen).X - room.X - (Knob / 2)) / MathF.Max(1, room.Width - Knob);
        Value = Min + (Math.Clamp(share, 0, 1) * (Max - Min));
    }

    private void DrawBar(in Pen pen, Paint paint, Color track, in Rect room)
    {
        if (track.A > 0) pen.Shape(room, room.Height / 2, new ShapePaint(track * Color));
        if (Share <= 0) return;
        var inner = room.Grow(-Inset);
        // At least as wide as it is high, so that the rounded ends keep their shape at a small
        // share.
        var fill = inner with { Width = MathF.Max(inner.Height, inner.Width * Share) };
        pen.Shape(fill, inner.Height / 2, new ShapePaint(paint.Face * Color));
        if (paint.Light is not { } light) return;
        var shine = new Rect(fill.X + 6, fill.Top - 3 - (fill.Height * 0.32f), fill.Width - 12, fill.Height * 0.32f);
        pen.Shape(shine, shine.Height / 2, new ShapePaint(light.WithAlpha(0.9f) * Color));
    }

    private void DrawKnob(in Pen pen, Paint paint, Color track, in Rect room)
    {
        var line = Rect.Around(room.Center, new Vector2(room.Width, Track));
        // The inverse of the share in OnDragged; change both together, or the knob no longer sits
        // under the pointer.
        float at = room.X + (Knob / 2) + ((room.Width - Knob) * Share);
        pen.Shape(line, Track / 2, new ShapePaint(track * Color));
        pen.Shape(line with { Width = at - line.X }, Track / 2, new ShapePaint(paint.Face * Color));
        var middle = new Vector2(at, room.Center.Y);
        pen.Shape(Rect.Around(middle - new Vector2(0, 5), new Vector2(Knob)), Knob / 2, new ShapePaint(Color.Lerp(track, Color.Black, 0.15f) * Color));
        pen.Shape(Rect.Around(middle + new Vector2(0, 1), new Vector2(Knob)), Knob / 2, new ShapePaint(Color));
        pen.Shape(Rect.Around(middle + new Vector2(0, 1), new Vector2(20)), 10, new ShapePaint(paint.Face * Color));
    }
}
