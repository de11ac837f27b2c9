namespace Engine.Overlay;

public enum EStamp
{
    /// <summary>A round-cornered shape with a lower edge and a light rim.</summary>
    Shape,

    /// <summary>A glyph, or its rim, from a field of distances.</summary>
    Glyph,

    /// <summary>Drawn as it is, only tinted.</summary>
    Picture,

    /// <summary>A plain dot or scrap. Its colour has its alpha multiplied in; with an alpha of 0 it only adds light.</summary>
    Spark,
}
