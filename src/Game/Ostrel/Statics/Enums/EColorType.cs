namespace Ostrel.Statics;

/// <summary>The colour family of a skin, a flag or an ink; <see cref="Length"/> counts them.</summary>
public enum EColorType
{
    Blue = 1,
    Green = 2,
    Orange = 3,
    Pink = 4,
    Red = 5,
    White = 6,
    Yellow = 7,
    Purple = 8,
    Black = 9,
    Rainbow = 10,
    Brown = 11,
    Length = 12,
}
