namespace Engine.Overlay;

/// <summary>How a shape is filled. Measures are in units of whoever draws it.</summary>
public struct ShapePaint(Color face)
{
    /// <summary>At the top of the face.</summary>
    public Color Face = face;

    /// <summary>At the bottom of the face; the same as above unless it changes on the way.</summary>
    public Color Below = face;

    public Color EdgeColor;

    public Color LightColor;

    /// <summary>How much of the lower edge shows below the face.</summary>
    public float Edge;

    /// <summary>How much of the light rim shows above the face.</summary>
    public float Light;

    /// <summary>Draws only a line of this width along the outline; 0 fills all.</summary>
    public float Line;

    /// <summary>Where a clockwise sweep starts, in turns from the top.</summary>
    public float SweepStart;

    /// <summary>How much of a turn it fills.</summary>
    public float Sweep = 1;
}
