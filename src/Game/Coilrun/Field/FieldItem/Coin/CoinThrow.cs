using System.Numerics;
using Engine.Motion;

namespace Coilrun.Field;

/// <summary>How a coin flies out of its box.</summary>
/// <param name="ThrowCurve">How far along its way it is, over the time.</param>
/// <param name="SpinCurve">How much of its spin it has on the way.</param>
/// <param name="BounceSpinCurve">How it loses the spin on the ground.</param>
/// <param name="Scale">To which it grows.</param>
/// <param name="ThrowDuration">Least and most seconds in the air.</param>
/// <param name="BounceDuration">Least and most seconds of hopping.</param>
public sealed record CoinThrow(
    Curve ThrowCurve, Curve SpinCurve, Curve BounceSpinCurve, Vector3 Scale,
    Vector3 Start, Vector3 Target, Vector2 ThrowDuration, Vector2 BounceDuration);
