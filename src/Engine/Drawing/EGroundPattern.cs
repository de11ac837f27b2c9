namespace Engine.Drawing;

/// <summary>How the ground's second tone is laid out.</summary>
public enum EGroundPattern
{
    Tiles,
    Hexagons,
    Waves,
    Diamonds,
}
