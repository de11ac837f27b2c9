namespace Engine.Drawing;

/// <summary>What the alpha of a material's colour does.</summary>
public enum ERenderMode
{
    /// <summary>Nothing: one never sees through.</summary>
    Opaque = 0,

    /// <summary>From a half on all is there, below it nothing.</summary>
    Cutout = 1,

    /// <summary>One sees through, the less of it there is.</summary>
    Fade = 2,

    /// <summary>As <see cref="Fade"/>: no surface here has highlights that would stay.</summary>
    Transparent = 3,
}
