namespace Ostrel.AutoPlay.TouchMacro;

/// <summary>What a touch did. The numbers stand in recordings.</summary>
public enum ETouchType
{
    None = 0,
    Click = 1,
    Down = 2,
    Drag = 3,
    Up = 4,
}
