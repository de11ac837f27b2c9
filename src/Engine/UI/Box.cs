using Engine.Content;
using Engine.Overlay;

namespace Engine.UI;

/// <summary>A plain area: a card, a chip, a coloured ground, or nothing that can be seen.</summary>
public class Box : Widget
{
    /// <summary>A moulded body of the theme.</summary>
    public SurfaceStyle? Surface { get; set; }

    /// <summary>A flat colour instead.</summary>
    public Color? Fill { get; set; }

    /// <summary>Towards its lower end the flat colour turns into this one.</summary>
    public Color? FillBelow { get; set; }

    /// <summary>The radius of the corners of a flat colour.</summary>
    public float Corner { get; set; }

    /// <summary>Only a line of this width along the outline of a flat colour.</summary>
    public float Line { get; set; }

    protected override bool IsUsuallyTouchable => Surface is not null || Fill is not null;

    /// <summary>How far it is pressed down.</summary>
    private protected virtual float Sunk => 0;

    private protected virtual SurfaceStyle? ShownSurface => Surface;

    protected internal override void Draw(in Pen pen)
    {
        if (Color.A <= 0) return;
        if (ShownSurface is { } surface) pen.Surface(Place.Rect, surface, Color, Host.Content.Theme.Shadow, Sunk);
        if (Fill is not { } fill) return;
        pen.Shape(Place.Rect, Corner, new ShapePaint(fill * Color) { Below = (FillBelow ?? fill) * Color, Line = Line });
    }
}
