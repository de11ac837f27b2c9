namespace Engine.Drawing;

/// <summary>How copies of a mesh are coloured. Several models can share one; whoever changes it changes them all.</summary>
public sealed class Material
{
    /// <summary>Multiplies the mesh's own colours. With an alpha below 1 one sees through.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Its alpha says how far it replaces the outline colour that fits the shape.</summary>
    public Color OutlineColor { get; set; } = Color.Clear;

    /// <summary>As a share of the usual width.</summary>
    public float OutlineWidth { get; set; } = 1;

    /// <summary>0 takes the light as it falls, 1 shows the plain colour.</summary>
    public float Glow { get; set; }

    public Material Copy() => (Material)MemberwiseClone();
}
