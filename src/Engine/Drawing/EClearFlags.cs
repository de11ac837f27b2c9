namespace Engine.Drawing;

/// <summary>What fills a camera's picture before anything is drawn.</summary>
public enum EClearFlags
{
    /// <summary>The sky of the ground that it sees, or its background where there is none.</summary>
    Skybox,

    /// <summary>Its background.</summary>
    SolidColor,

    /// <summary>What earlier cameras drew stays.</summary>
    Nothing,
}
