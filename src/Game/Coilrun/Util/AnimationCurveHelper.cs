namespace Coilrun.Util;

public static class AnimationCurveHelper
{
    public static AnimationCurvePreset Preset { get; } = new();
}
