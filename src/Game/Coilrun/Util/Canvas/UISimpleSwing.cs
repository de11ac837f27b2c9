using System.Numerics;
using Engine.Motion;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>Swings an element between two places for as long as it is enabled.</summary>
public sealed class UISimpleSwing : BehaviourBase
{
    public Vector2 StartPos { get; init; }

    public Vector2 EndPos { get; init; }

    public Curve Curve { get; init; } = Curve.From(EEase.InOutSine);

    /// <summary>Seconds there and back.</summary>
    public float Duration { get; init; } = 1;

    protected override void OnEnabled()
    {
        if (Transform is RectTransform rtf)
            StartRoutine(SimpleLerp.Co_LerpAnchoredPosition_Loop(rtf, StartPos, EndPos, Curve, Duration / 2));
        else Host.Log.Error($"{Name}에 RectTransform 컴포넌트가 없습니다.");
    }

    protected override void OnDisabled() => StopRoutines();
}
