namespace Engine.Content;

/// <summary>The colours of one moulded shape: its face, the edge below it and the light on its upper rim.</summary>
public sealed record Paint : IThemeStyle
{
    public string Name { get; init; } = "";

    public Color Face { get; init; } = Color.White;

    public Color Edge { get; init; }

    /// <summary>None on shapes without a light rim.</summary>
    public Color? Light { get; init; }

    /// <summary>The colour of texts on the face.</summary>
    public Color Text { get; init; } = Color.White;

    /// <summary>The rim of texts on the face; dark texts have none.</summary>
    public Color? TextRim { get; init; }

    /// <summary>So far on the way to another one.</summary>
    public Paint Mix(Paint other, float share) => this with
    {
        Face = Color.Lerp(Face, other.Face, share),
        Edge = Color.Lerp(Edge, other.Edge, share),
        Light = Color.Lerp(Light ?? Face, other.Light ?? other.Face, share),
    };
}
