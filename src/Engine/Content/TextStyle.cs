namespace Engine.Content;

/// <summary>The look of a text; measures are in units of the canvas.</summary>
public sealed record TextStyle : IThemeStyle
{
    public string Name { get; init; } = "";

    public float Size { get; init; } = 28;

    public Color Color { get; init; }

    /// <summary>The colour of the rim around white letters, or none.</summary>
    public Color? Rim { get; init; }

    /// <summary>Set a step lighter, for quiet lines.</summary>
    public bool IsQuiet { get; init; }

    /// <summary>So far on the way to the colours of another one.</summary>
    public TextStyle Mix(TextStyle other, float share) => this with
    {
        Color = Color.Lerp(Color, other.Color, share),
        Rim = Rim is { } rim ? Color.Lerp(rim, other.Rim ?? rim.WithAlpha(0), share) : other.Rim,
    };
}
