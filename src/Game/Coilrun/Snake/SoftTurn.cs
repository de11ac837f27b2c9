using System.Numerics;
using Ostrel.Util;

namespace Coilrun.Snake;

/// <summary>
/// Lets what one sees of a head turn a moment after it: the head itself is there at once, but a jerk is no movement.
/// </summary>
public sealed class SoftTurn : BehaviourBase
{
    private const float Half = 0.03f; // seconds for half of the way; after a tenth of a second nothing is left to be seen

    private Quaternion _shown = Quaternion.Identity;

    private Quaternion Goal => Transform.Parent?.Rotation ?? Quaternion.Identity;

    protected override void OnEnabled() => _shown = Goal;

    protected override void LateUpdate()
    {
        float share = 1 - MathF.Pow(0.5f, Host.Clock.DeltaTime / Half);
        _shown = Quaternion.Slerp(_shown, Goal, share);
        Transform.Rotation = _shown;
    }
}
