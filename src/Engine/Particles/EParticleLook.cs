namespace Engine.Particles;

public enum EParticleLook
{
    /// <summary>A plain round dot.</summary>
    Dot,

    /// <summary>A glossy ball with an outline, like the things in the world.</summary>
    Ball,

    /// <summary>A scrap of paper that tumbles as it turns.</summary>
    Paper,
}
