namespace Ostrel.Util;

/// <summary>Where a rectangle holds to its parent; the stretched ones grow with it.</summary>
public enum AnchorType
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
    LeftStretch,
    CenterStretch,
    RightStretch,
    TopStretch,
    MiddleStretch,
    BottomStretch,
    FullStretch,
}
