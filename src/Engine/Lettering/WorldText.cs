using System.Numerics;
using Engine.Content;
using Engine.Drawing;
using Engine.Motion;
using Engine.Overlay;

namespace Engine.Lettering;

/// <summary>
/// A text that stands in the world, such as a name above a head. Its object turns and sizes it; nothing in the world hides it.
/// </summary>
public sealed class WorldText : Drawable, IColored
{
    // Smaller letters would only be dirt on the picture.
    private const float Unreadable = 10; // pixels
    private const float Readable = 16;

    private TextLayout? _layout;
    private string _value = "";
    private TextStyle _style = new() { Color = Color.White };
    private int _version = -1;
    private float _size = 1;

    [WrittenAs("text")]
    public string Value
    {
        get => _value;
        set
        {
            if (_value == value) return;
            _value = value;
            Reset();
        }
    }

    public TextStyle Style
    {
        get => _style;
        set
        {
            _style = value;
            Color = value.Color;
            Reset();
        }
    }

    /// <summary>The size of the letters, in units of the world.</summary>
    public float Size
    {
        get => _size;
        set
        {
            _size = value;
            MarkResized();
        }
    }

    public Color Color { get; set; } = Color.White;

    /// <summary>In place of the style's.</summary>
    public Color? RimColor { get; set; }

    /// <summary>How much of it can be seen, rim included.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Width and height in the world.</summary>
    public Vector2 Extent
    {
        get
        {
            var scale = Transform.WorldScale;
            return Lay().Size * UnitsOfText * new Vector2(scale.X, scale.Y);
        }
    }

    internal override bool IsOnTop => true;

    private float UnitsOfText => Size / Style.Size;

    protected internal override void AddTo(Shot shot)
    {
        // Names are for the screen, not for pictures of a thing.
        if (shot.Target is not null || Color.A <= 0 || Alpha <= 0) return;
        var scale = Transform.WorldScale * UnitsOfText;
        var origin = shot.Lens.ToScreen(Transform.Position);
        var right = shot.Lens.ToScreen(Transform.Position + (Transform.Right * scale.X));
        var up = shot.Lens.ToScreen(Transform.Position + (Transform.Up * scale.Y));
        float letters = Vector2.Distance(up, origin) * Style.Size;
        if (letters <= Unreadable) return;
        float alpha = Alpha * Math.Min((letters - Unreadable) / (Readable - Unreadable), 1);
        var frame = new ScreenAxes(origin, right - origin, up - origin);
        var pen = new Pen(shot.Labels, frame, new Rect(0, 0, Screen.Width, Screen.Height), alpha);
        Lay().Draw(pen, default, Color, RimColor ?? Style.Rim);
    }

    protected override (Vector3 Center, float Radius) Surround()
    {
        var scale = Transform.WorldScale;
        return (Transform.Position, (Lay().Size.Length() / 2 + Style.Size) * UnitsOfText * MathF.Max(scale.X, scale.Y));
    }

    private void Reset()
    {
        _layout = null;
        MarkResized();
    }

    private TextLayout Lay()
    {
        if (_layout is not null && _version == Host.Texts.Version) return _layout;
        _version = Host.Texts.Version;
        return _layout = Host.Texts.Set(new TextRequest(_value, Style.Size) { IsQuiet = Style.IsQuiet });
    }
}
