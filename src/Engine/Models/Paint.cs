namespace Engine.Models;

/// <summary>How one shape of a mesh looks.</summary>
internal readonly record struct Paint(Color Color, Color Outline)
{
    private static readonly Color Ink = Color.Parse("#22305A");

    public float Gloss { get; init; }

    public float Glow { get; init; }

    /// <summary>Width of the outline as a share of the usual one; 0 is none.</summary>
    public float Line { get; init; }

    /// <summary>Darkens the front and the back, where neighbours in a row touch.</summary>
    public float Ends { get; init; }

    /// <summary>Each triangle has its own light, like a cut stone.</summary>
    public bool IsFlat { get; init; }

    /// <summary>The outline that suits a colour: dark, but of its kind.</summary>
    public static Color OutlineOf(Color color)
    {
        var deep = color * color * new Color(0.42f, 0.42f, 0.42f);
        return Color.Lerp(deep, Ink, 0.45f);
    }
}
