namespace Engine.Content;

/// <summary>The look of a button; measures are in units of the canvas.</summary>
public sealed record ButtonStyle : IThemeStyle
{
    public string Name { get; init; } = "";

    /// <summary>None for a button that is only a text.</summary>
    public SurfaceStyle? Surface { get; init; }

    /// <summary>How it looks while it can't be pressed.</summary>
    public SurfaceStyle? Off { get; init; }

    public float Height { get; init; }

    public float Icon { get; init; }

    public required TextStyle Text { get; init; }

    public required TextStyle OffText { get; init; }
}
