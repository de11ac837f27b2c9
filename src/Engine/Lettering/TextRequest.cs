namespace Engine.Lettering;

/// <summary>A text to be set, and how. Measures are in units of whoever draws it.</summary>
/// <param name="Text">May have tags, see <see cref="RichText"/>.</param>
/// <param name="Size">The size of the font.</param>
public readonly record struct TextRequest(string Text, float Size)
{
    public EAlign Align { get; init; }

    /// <summary>Longer lines break; 0 never breaks them.</summary>
    public float MaxWidth { get; init; }

    /// <summary>In the lighter weight.</summary>
    public bool IsQuiet { get; init; }

    /// <summary>Shows tags as written.</summary>
    public bool IsPlain { get; init; }
}
