namespace Engine.Content;

/// <summary>
/// The look of a card, chip, plaque or any other body: three flat round rectangles, lower edge, light rim and face.
/// Measures are in units of the canvas.
/// </summary>
public sealed record SurfaceStyle : IThemeStyle
{
    public string Name { get; init; } = "";

    public Paint Paint { get; init; } = new();

    public float Corner { get; init; }

    /// <summary>How much of the lower edge shows below the face; 0 is a flat shape.</summary>
    public float Edge { get; init; }

    /// <summary>How far the face starts below the top, where the light rim shows.</summary>
    public float Light { get; init; }

    /// <summary>How much lower the shadow lies. Only what stands over the world has one, see <see cref="IsRaised"/>.</summary>
    public float Shadow { get; init; }

    /// <summary>A white rim around the whole shape of a raised one.</summary>
    public float Ring { get; init; }

    /// <summary>How much of a lower edge shows below that rim.</summary>
    public float RingEdge { get; init; }

    /// <summary>Stands over the world, with its shadow and rim; on sheets and cards the edge is enough.</summary>
    public bool IsRaised { get; init; }

    /// <summary>So far on the way to another one of the same shape.</summary>
    public SurfaceStyle Mix(SurfaceStyle other, float share) =>
        this with { Paint = Paint.Mix(other.Paint, share), Light = float.Lerp(Light, other.Light, share) };
}
