using Engine;
using Engine.Motion;

namespace Coilrun.Util;

/// <summary>The curves by which views and effects move. They stand in a template of the same name; one that is missing there is even.</summary>
public sealed class AnimationCurvePreset : Component
{
    private static readonly Curve Even = Curve.Line(0, 0, 1, 1);

    public Curve Linear { get; init; } = Even;

    public Curve Linear_Reverse { get; init; } = Even;

    public Curve EaseIn { get; init; } = Even;

    public Curve EaseOut { get; init; } = Even;

    public Curve EaseInOut { get; init; } = Even;

    public Curve EaseOutIn { get; init; } = Even;

    public Curve EaseInBack { get; init; } = Even;

    public Curve EaseOutBack { get; init; } = Even;

    public Curve EaseInOutBack { get; init; } = Even;

    public Curve EaseOutInBack { get; init; } = Even;

    public Curve EaseCycle { get; init; } = Even;
}
