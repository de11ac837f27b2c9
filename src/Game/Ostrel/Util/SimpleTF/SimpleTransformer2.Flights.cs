using System.Collections;
using System.Numerics;
using Engine;
using Engine.Motion;

namespace Ostrel.Util.SimpleTF;

/// <summary>Curved flights and shakes.</summary>
public sealed partial class SimpleTransformer2
{
    /// <summary>Flies in an arc to one pose, drawn aside by another.</summary>
    public Routine? ChangePositionBezier(
        Transform? target, EUpdateOption updateOption, float duration, string middleKey, string endKey, string curveKey,
        Action? doneCallback = null) =>
        ChangeRangePositionBezier(target, updateOption, duration, middleKey, default, endKey, default, curveKey, doneCallback);

    /// <summary>The same with both points anywhere in a box of a size around their poses.</summary>
    public Routine? ChangeRangePositionBezier(
        Transform? target, EUpdateOption updateOption, float duration, string middleKey, Vector3 middleRange,
        string endKey, Vector3 endRange, string curveKey, Action? doneCallback = null)
    {
        string? fault = FindFault(target, curveKey, ("중간", middleKey), ("끝", endKey));
        var (middle, end) = (GetPosition(middleKey) + Scatter(middleRange), GetPosition(endKey) + Scatter(endRange));
        var wait = updateOption == EUpdateOption.FixedUpdate ? CoroutineUtil.WaitForFixedUpdate : null;
        var flight = Co_Fly(target!, duration, middle, end, GetCurve(curveKey)!, wait, doneCallback);
        return Begin("ChangeBezier", fault, flight, doneCallback);
    }

    /// <summary>Throws it about on the ground so many times and brings it back.</summary>
    /// <param name="target">What shakes.</param>
    /// <param name="duration">In seconds, without the way back.</param>
    /// <param name="shakingCount">So many throws.</param>
    /// <param name="maxRange">The length of the widest one.</param>
    /// <param name="rangeRatio">Of one throw to the next wider one.</param>
    /// <param name="toSmall">Begins with the widest.</param>
    public void Shake(
        Transform? target, float duration, int shakingCount, float maxRange, float rangeRatio = 0.75f, bool toSmall = true)
    {
        if (shakingCount <= 0 || target.IsGone()) return;
        StartRoutine(Co_Shake(target, duration / shakingCount, shakingCount, maxRange, rangeRatio, toSmall));
    }

    /// <summary>How far a throw goes that comes so many steps away from the widest one.</summary>
    public static float CalcShakeToLargeRange(float range, float ratio, int count) => range * MathF.Pow(ratio, Math.Max(count, 0));

    public static Vector3 LerpBezier(Vector3 start, Vector3 middle, Vector3 end, float delta) =>
        start.CalcBezier(middle, end, delta);

    private Vector3 Scatter(Vector3 range) => new Vector3(Draw(), Draw(), Draw()) * range;

    private float Draw() => Host.Chance.Range(-0.5f, 0.5f);

    private IEnumerator Co_Fly(
        Transform target, float duration, Vector3 middle, Vector3 end, Curve curve, Wait? wait, Action? doneCallback)
    {
        var start = target.Position;
        for (float timer = 0; timer < duration; timer += Host.Clock.DeltaTime)
        {
            target.Position = LerpBezier(start, middle, end, curve.Evaluate(timer / duration));
            yield return wait;
        }

        target.Position = end;
        doneCallback?.Invoke();
    }

    private IEnumerator Co_Shake(Transform target, float interval, int count, float maxRange, float rangeRatio, bool toSmall)
    {
        var home = target.Position;
        for (int i = 0; i <= count; i++)
        {
            var from = target.Position;
            var throwing = Vector3.UnitX * CalcShakeToLargeRange(maxRange, rangeRatio, toSmall ? i : count - i);
            var to = i == count ? home : home + Vector3.Transform(throwing, Space.FromEuler(0, Host.Chance.Range(0f, 360f), 0));
            for (float timer = 0; timer < interval; timer += Host.Clock.DeltaTime)
            {
                target.Position = Vector3.Lerp(from, to, timer / interval);
                yield return null;
            }
        }

        target.Position = home;
    }
}
