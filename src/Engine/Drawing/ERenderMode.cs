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

    /// <summary>The same as <see cref="Fade"/>: highlights go with the rest.</summary>
    Transparent = 3,
}
