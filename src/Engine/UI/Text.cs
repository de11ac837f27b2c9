using System.Numerics;
using Engine.Content;
using Engine.Lettering;
using Engine.Overlay;

namespace Engine.UI;

/// <summary>A text in the fonts of the theme. It breaks or shrinks where its place is too small, but stays readable.</summary>
public sealed class Text : Widget
{
    // Nothing on a screen is smaller.
    private const float SmallestSize = 24;

    // Each step smaller of a text of several lines.
    private const float Step = 0.92f;

    private static readonly TextStyle Fallback = new() { Color = Color.Black };

    // One without breaks, one at its width and one in its place: a canvas that is put in order asks for all three.
    private readonly (TextRequest Request, float Height, int Version, TextLayout? Layout)[] _layouts =
        new (TextRequest, float, int, TextLayout?)[3];

    private string _value = "";
    private string? _locale;
    private object[] _arguments = [];
    private int _translated;
    private TextStyle? _style;
    private Color? _color;
    private Button? _button;
    private int _oldest;

    /// <summary>A press on a stretch between link tags; told what the tag says.</summary>
    public event Action<string>? LinkPressed;

    /// <summary>What it shows; may have tags, see <see cref="RichText"/>.</summary>
    [WrittenAs("text")]
    public string Value
    {
        get
        {
            if (_locale is not null && _translated != Host.Texts.Version) Translate(_locale);
            return _value;
        }
        set
        {
            if (_locale is null && _value == value) return;
            _locale = null;
            _value = value;
            MarkChanged();
        }
    }

    /// <summary>The key of a text that follows the language.</summary>
    [Names("text")]
    public string? Locale
    {
        get => _locale;
        set => Localize(value);
    }

    /// <summary>Without one, a text on a button takes the button's and any other the usual one.</summary>
    public TextStyle? Style
    {
        get => _style;
        set
        {
            _style = value;
            MarkChanged();
        }
    }

    public EAlign Align { get; set; }

    /// <summary>Breaks lines that are longer than its place.</summary>
    [WrittenAs("wrap")]
    public bool Wraps { get; set; }

    /// <summary>Shows tags as written, for what a player types.</summary>
    public bool IsPlain { get; set; }

    public override Color Color
    {
        get => _color ?? Shown.Color;
        set => _color = value;
    }

    /// <summary>The size of the text as it stands, without breaks.</summary>
    public Vector2 PreferredSize => Set(0, 0).Size;

    /// <summary>
    /// How it is shown in its place: the share that is left of the size of its style, and the room that it takes.
    /// </summary>
    public (float Scale, Vector2 Size) Fitted
    {
        get
        {
            var (layout, scale) = FitIntoPlace();
            return (scale * layout.FontSize / Shown.Size, layout.Size * scale);
        }
    }

    /// <summary>What stands on each line in its place, with the blank or break at its end.</summary>
    public string[] Lines => Host.Texts.ReadLines(Request(Wraps ? Place.Size.X : 0) with { Size = FitIntoPlace().Layout.FontSize });

    protected override bool IsUsuallyTouchable => LinkPressed is not null;

    protected internal override bool TakesPress => LinkPressed is not null;

    private TextStyle Shown => _style ?? _button?.TextStyle ?? Host.Content.Theme.Find<TextStyle>("text") ?? Fallback;

    /// <summary>
    /// Shows the text of a key with the arguments in the places of {0}, {1} and so on, in whatever language is spoken.
    /// </summary>
    public void Localize(string? key, params object[] arguments)
    {
        (_locale, _arguments, _translated) = (key, arguments, -1);
        MarkChanged();
    }

    protected override void OnEnabled()
    {
        _button = GetInParents<Button>();
        base.OnEnabled();
    }

    protected internal override float Measure(int axis)
    {
        if (axis == 0) return MathF.Ceiling(Set(0, 0).Size.X + (Shown.Size * 0.1f));
        return Set(Wraps ? Place.Size.X : 0, 0).Size.Y;
    }

    protected internal override void OnReleased(bool isClick)
    {
        if (!isClick) return;
        var (layout, scale) = FitIntoPlace();
        if (layout.FindLink(Place.ToLocal(Host.Pointer.Position), Place.Rect, scale) is { } link) LinkPressed?.Invoke(link);
    }

    protected internal override void Draw(in Pen pen)
    {
        var style = Shown;
        var color = Color;
        if (color.A <= 0) return;
        var (layout, scale) = FitIntoPlace();
        layout.Draw(pen, Place.Rect, color, style.Rim, scale);
    }

    private (TextLayout Layout, float Scale) FitIntoPlace()
    {
        var room = Place.Size;
        if (Wraps) return (Set(room.X, room.Y), 1);
        var layout = Set(0, 0);
        if (layout.Size.X <= room.X || room.X <= 0) return (layout, 1);
        return (layout, MathF.Max(room.X / layout.Size.X, MathF.Min(1, SmallestSize / Shown.Size)));
    }

    private void Translate(string key)
    {
        _translated = Host.Texts.Version;
        _value = Host.Texts.Fill(key, Host.Texts.Translate(key), _arguments);
    }

    /// <param name="width">At which lines break; 0 for never.</param>
    /// <param name="height">That it may take; 0 for any.</param>
    private TextLayout Set(float width, float height)
    {
        var request = Request(width);
        int version = Host.Texts.Version;
        foreach (ref readonly var known in _layouts.AsSpan())
            if (known.Layout is not null && known.Version == version && known.Height == height && known.Request == request)
                return known.Layout;
        var layout = Fit(request, height);
        _layouts[_oldest] = (request, height, version, layout);
        _oldest = (_oldest + 1) % _layouts.Length;
        return layout;
    }

    private TextRequest Request(float width)
    {
        var style = Shown;
        return new TextRequest(Value, style.Size) { Align = Align, MaxWidth = width, IsQuiet = style.IsQuiet, IsPlain = IsPlain };
    }

    private TextLayout Fit(TextRequest request, float height)
    {
        var layout = Host.Texts.Set(request);
        while ((layout.CutsWords || (height > 0 && layout.Size.Y > height + 1)) && request.Size > SmallestSize)
        {
            request = request with { Size = MathF.Max(SmallestSize, request.Size * Step) };
            layout = Host.Texts.Set(request);
        }

        return layout;
    }
}
