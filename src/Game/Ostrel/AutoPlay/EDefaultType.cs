namespace Ostrel.AutoPlay;

/// <summary>What the game does by itself.</summary>
public enum EDefaultType
{
    None,

    /// <summary>It plays.</summary>
    Autoplay,

    /// <summary>It notes down where the screen is touched.</summary>
    Record,

    /// <summary>It touches the screen where that was noted down.</summary>
    Simulate,
}
