/*
 * Gives each side its own bit, so SafeAreaFitter can test them separately.
 */
namespace Ostrel.UI.Util;

/// <summary>Sides of the screen.</summary>
[Flags]
public enum AreaType
{
    None = 0,
    Top = 1,
    Bottom = 2,
    Vertical = Top | Bottom,
    Left = 4,
    Right = 8,
    Horizontal = Left | Right,
}
