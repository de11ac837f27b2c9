using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Ostrel.Util;

namespace Coilrun.Snake.Behavior;

/// <summary>Moves that take a head off the ground, one at a time. Nothing in the game begins one yet.</summary>
public sealed class SnakeBehavior_Airbone(BaseInfo baseInfo) : ISnakeBehavior
{
    private const float JumpTime = 1.5f; // seconds
    private const float JumpHeight = 6; // of its own
    private const float SwingTime = 2;

    public bool IsAirbone { get; set; }

    /// <summary>Up and down again, while the snake moves on.</summary>
    public void Jump() => TakeOff(Co_Jump());

    /// <summary>Backwards through the air into the middle of the arena.</summary>
    public void Swing() => TakeOff(Co_Swing());

    /// <summary>Ends a move at once, on the ground.</summary>
    public void Land()
    {
        if (!IsAirbone) return;
        IsAirbone = false;
        SetHeight(0);
    }

    public void Release()
    {
    }

    private void TakeOff(IEnumerator move)
    {
        if (IsAirbone) return;
        IsAirbone = true;
        baseInfo.StartRoutine(move);
    }

    private IEnumerator Co_Jump()
    {
        for (float elapsed = 0; elapsed < JumpTime; elapsed += baseInfo.BaseGO.Host.Clock.DeltaTime)
        {
            float share = Math.Clamp(AnimationCurveHelper.Preset.EaseCycle.Evaluate(elapsed / JumpTime), 0, 1);
            SetHeight(share * JumpHeight * baseInfo.Scale.Y);
            yield return null;
        }

        Land();
    }

    private IEnumerator Co_Swing()
    {
        var (start, end) = (baseInfo.HeadPos, Vector3.One);
        var middle = new Vector3(start.X - end.X, (start - end).Length(), start.Z - end.Z) * 0.5f;
        baseInfo.SetHeadRotation(Space.Look(-baseInfo.HeadTF.Forward));
        for (float elapsed = 0; elapsed < SwingTime; elapsed += baseInfo.BaseGO.Host.Clock.DeltaTime)
        {
            float share = AnimationCurveHelper.Preset.EaseOut.Evaluate(elapsed / SwingTime);
            baseInfo.SetHeadPosition(start.CalcBezier(middle, end, share));
            yield return null;
        }

        baseInfo.SetHeadPosition(end);
        IsAirbone = false;
    }

    private void SetHeight(float height) => baseInfo.SetHeadPosition(baseInfo.HeadPos with { Y = height });
}
