namespace Engine.Content;

/// <summary>The measures of a button, which come in every paint of the theme.</summary>
internal sealed record ButtonSize
{
    /// <summary>Empty for the usual size, which needs no word in a style's name.</summary>
    public string Name { get; init; } = "";

    public float Height { get; init; }

    public float Corner { get; init; }

    public float Edge { get; init; }

    public float Light { get; init; }

    public float Shadow { get; init; }

    public float Ring { get; init; }

    public float Text { get; init; }

    public float Icon { get; init; }

    public ButtonStyle In(Paint paint, Paint off) => new()
    {
        Name = Name.Length == 0 ? paint.Name : $"{paint.Name}-{Name}",
        Height = Height,
        Icon = Icon,
        Surface = SurfaceIn(paint),
        // Nothing shines on what can't be pressed.
        Off = SurfaceIn(off) with { Light = 0 },
        Text = TextIn(paint),
        OffText = TextIn(off),
    };

    private SurfaceStyle SurfaceIn(Paint paint) =>
        new() { Paint = paint, Corner = Corner, Edge = Edge, Light = Light, Shadow = Shadow, Ring = Ring };

    private TextStyle TextIn(Paint paint) => new() { Size = Text, Color = paint.Text, Rim = paint.TextRim };
}
