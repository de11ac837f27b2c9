namespace Engine.Drawing;

/// <summary>What the ground's first colour is patterned with.</summary>
public enum EGroundPattern
{
    Tiles,
    Hexagons,
    Waves,
    Diamonds,
    Stripes,
    Ripples,
}
