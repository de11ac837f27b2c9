namespace Engine.Drawing;

/// <summary>How copies of a mesh are coloured. Several models can share one; whoever changes it changes them all.</summary>
public sealed class Material
{
    /// <summary>Multiplies the mesh's own colours. With an alpha below 1 one sees through, unless the mode says otherwise.</summary>
    public Color Color { get; set; } = Color.White;

    public ERenderMode RenderMode { get; set; } = ERenderMode.Fade;

    /// <summary>Its alpha says how far it replaces the outline colour that fits the shape.</summary>
    public Color OutlineColor { get; set; } = Color.Clear;

    /// <summary>How many times as wide as the usual outline.</summary>
    public float OutlineWidth { get; set; } = 1;

    /// <summary>0 takes the light as it falls, 1 shows the plain colour.</summary>
    public float Glow { get; set; }

    /// <summary>How much it hides of what lies behind.</summary>
    internal float Cover => RenderMode switch
    {
        ERenderMode.Opaque => 1,
        ERenderMode.Cutout => Color.A < 0.5f ? 0 : 1,
        _ => Color.A,
    };

    public Material Copy() => (Material)MemberwiseClone();
}
