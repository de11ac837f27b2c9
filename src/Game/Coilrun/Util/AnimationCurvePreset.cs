using Engine.Motion;

namespace Coilrun.Util;

/// <summary>The curves by which views and effects move, all over times from 0 to 1.</summary>
public sealed class AnimationCurvePreset
{
    public Curve Linear { get; } = Curve.Line(0, 0, 1, 1);

    public Curve Linear_Reverse { get; } = Curve.Line(0, 1, 1, 0);

    public Curve EaseIn { get; } = new(new(0, 0, 0, 0), new(1, 1, 2, 2));

    public Curve EaseOut { get; } = new(new(0, 0, 2, 2), new(1, 1, 0, 0));

    public Curve EaseInOut { get; } = new(new(0, 0, 0, 0), new(1, 1, 0, 0));

    public Curve EaseOutIn { get; } = new(new(0, 0, 2, 2), new(0.5f, 0.5f, 0, 0), new(1, 1, 2, 2));

    public Curve EaseInBack { get; } = new(new(0, 0, -1, -1), new(1, 1, 4, 4));

    public Curve EaseOutBack { get; } = new(new(0, 0, 4, 4), new(1, 1, -1, -1));

    public Curve EaseInOutBack { get; } = new(new(0, 0, -1.2f, -1.2f), new(0.5f, 0.5f, 3.4f, 3.4f), new(1, 1, -1.2f, -1.2f));

    public Curve EaseOutInBack { get; } = new(new(0, 0, 3.4f, 3.4f), new(0.5f, 0.5f, -0.6f, -0.6f), new(1, 1, 3.4f, 3.4f));

    /// <summary>Up to 1 and back.</summary>
    public Curve EaseCycle { get; } = new(new(0, 0, 4, 4), new(0.5f, 1, 0, 0), new(1, 0, -4, -4));
}
