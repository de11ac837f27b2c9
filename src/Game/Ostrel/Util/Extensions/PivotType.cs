namespace Ostrel.Util;

/// <summary>The point of a rectangle that its position means.</summary>
public enum PivotType
{
    LeftTop,
    LeftMiddle,
    LeftBottom,
    CenterTop,
    CenterMiddle,
    CenterBottom,
    RightTop,
    RightMiddle,
    RightBottom,
}
