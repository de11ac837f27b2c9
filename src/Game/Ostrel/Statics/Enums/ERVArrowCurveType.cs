namespace Ostrel.Statics;

/// <summary>How the arrow of the reward multiplier moves.</summary>
public enum ERVArrowCurveType
{
    Constant = 0,
    InHighMultiplierAccelerating = 1,
    InHighMultiplierDecelerating = 2,
}
