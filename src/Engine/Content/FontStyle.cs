namespace Engine.Content;

/// <summary>
/// A font of the machine. Each letter takes the first one in the theme that has it; where a language prefers another form
/// of the same letters, as with Chinese, its own font comes first.
/// </summary>
public sealed record FontStyle : IThemeStyle
{
    /// <summary>The family.</summary>
    public string Name { get; init; } = "";

    public int Weight { get; init; } = 900;

    /// <summary>For quiet lines.</summary>
    public int QuietWeight { get; init; } = 800;

    /// <summary>
    /// The width of a stroke of its own colour around each letter, as a share of the size. It rounds the corners.
    /// </summary>
    public float Stroke { get; init; } = 0.045f;

    /// <summary>The stroke of letters from size 44 up.</summary>
    public float LargeStroke { get; init; } = 0.045f;

    /// <summary>From line to line, as a share of the size.</summary>
    public float LineHeight { get; init; } = 1.3f;

    /// <summary>In which its letters come first, but for those and the digits that all languages share.</summary>
    public IReadOnlyList<ELanguage> Languages { get; init; } = [];
}
