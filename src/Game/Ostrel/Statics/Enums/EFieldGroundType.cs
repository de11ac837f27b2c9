/*
 * Names the grounds of an arena; a value left unset is 0 and reads as Unknown.
 */
namespace Ostrel.Statics;

/// <summary>The ground of an arena.</summary>
public enum EFieldGroundType
{
    Unknown = 0,
    White = 1,
    Grass = 2,
    Dirt = 3,
    Honeycomb = 4,
    Black = 5,
    Diamond = 6,
    SandGlass = 7,
    Ice = 8,
    Clover = 9,
    Snow = 10,
    Water = 11,
}
