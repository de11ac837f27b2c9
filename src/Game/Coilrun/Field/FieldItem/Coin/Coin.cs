/*
 * Places a coin at rest, or throws it in stages: Co_Throw moves it along an arc, then Bounce
 * slides it onward with two hops while Co_Spin turns it and slows it down. The collider is off
 * from the throw until the bounce sequence is done. One random spin speed, in degrees per second,
 * serves both flight and bounce.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Motion;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>A gold coin: laid on the arena, or thrown out of a box and taken once it has stopped hopping.</summary>
public sealed class Coin : FieldItem
{
    /// <summary>
    /// Four legs of a quarter each, up and down twice, fill the bounce exactly and end at the
    /// height where it began.
    /// </summary>
    private const float HopShare = 0.25f; // of the bounce's time
    private static readonly Vector3 PivotRest = new(0, 0.1f, 0);

    private Sequence? _bounceSequence;

    /// <summary>What carries the coin's model.</summary>
    public Transform CoinPivot { get; init; } = null!;

    public void Init(Vector3 worldPosition, Vector3 localScale)
    {
        Transform.Position = worldPosition;
        Transform.LocalScale = localScale;
    }

    /// <summary>Throws it in an arc. Nobody can take it before it lies.</summary>
    public void Init(CoinThrow flight)
    {
        SetEnableCollider(false);
        // Hides the coin until the first step of Co_Throw gives it a place on the arc.
        Transform.LocalScale = Vector3.Zero;
        CoinPivot.LocalPosition = PivotRest;
        StartRoutine(Co_Throw(flight));
    }

    protected override void ClearAllTweeners()
    {
        base.ClearAllTweeners();
        _bounceSequence?.Stop();
        _bounceSequence = null;
    }

    private IEnumerator Co_Throw(CoinThrow flight)
    {
        var chance = Host.Chance;
        float duration = flight.ThrowDuration.Draw(), spin = chance.Range(180f, 360f);
        // This is the control point, not the peak: with both ends at height 0 and 8 drawn here,
        // the coin rises to 4.
        var middle = ((flight.Start + flight.Target) / 2) + new Vector3(0, chance.Range(5f, 10f), 0);
        for (float elapsed = 0; elapsed < duration;)
        {
            elapsed += Host.Clock.DeltaTime;
            float t = flight.ThrowCurve.Evaluate(elapsed / duration);
            Transform.LocalScale = flight.Scale * Math.Clamp(t, 0, 1);
            Transform.Position = flight.Start.CalcBezier(middle, flight.Target, t);
            Turn(Host.Clock.DeltaTime * Math.Clamp(flight.SpinCurve.Evaluate(elapsed / duration), 0, 1) * spin);
            yield return null;
        }

        // The last step may overshoot the duration, and a duration of 0 skips the loop, so the end
        // values are set outright.
        Transform.LocalScale = flight.Scale;
        Transform.Position = flight.Target;
        Bounce(flight, spin);
    }

    private void Bounce(CoinThrow flight, float spin)
    {
        var chance = Host.Chance;
        float duration = flight.BounceDuration.Draw(), reach = chance.Range(5f, 10f);
        // The coin comes to rest beyond the target: thrown from x 0 to x 4 at one height, with a
        // reach of 6, it ends at x 10.
        var end = Transform.Position + (Space.Normalize(flight.Target - flight.Start) * reach);
        StartRoutine(Co_Spin(flight.BounceSpinCurve, duration, spin));
        // The hop multiplies the resting height: from 0.5 it rises to between 1 and 2.5.
        _bounceSequence = new Sequence()
            .Append(this.MoveXTo(end.X, duration).Ease(EEase.Linear))
            .Join(this.MoveZTo(end.Z, duration).Ease(EEase.Linear))
            .Join(this.MoveYTo(Transform.Position.Y * chance.Range(2f, 5f), duration * HopShare)
                .Ease(EEase.Linear).Loop(ELoop.Yoyo, 4));
        _bounceSequence.OnDone(() => SetEnableCollider(true));
    }

    // Slows down, then comes to lie facing the camera more or less.
    private IEnumerator Co_Spin(Curve curve, float duration, float spin)
    {
        for (float elapsed = 0; elapsed < duration / 2;)
        {
            elapsed += Host.Clock.DeltaTime;
            // Here the curve brakes, where in flight it drives: 0 means full spin and 1 means
            // none.
            Turn(Host.Clock.DeltaTime * spin * (1 - Math.Clamp(curve.Evaluate(elapsed / duration), 0, 1)));
            yield return null;
        }

        float start = Transform.Euler.Y, goal = Host.Chance.Range(-45f, 45f);
        for (float elapsed = 0; elapsed < duration / 2;)
        {
            elapsed += Host.Clock.DeltaTime;
            float share = Math.Clamp(curve.Evaluate(elapsed / duration), 0, 1);
            // Goes straight from start to goal without wrapping: from 300 to 20, a share of 0.5
            // gives 160.
            Transform.Euler = new Vector3(0, start + ((goal - start) * share), 0);
            yield return null;
        }
    }

    private void Turn(float degrees) => Transform.LocalRotation *= Space.FromEuler(0, degrees, 0);
}
