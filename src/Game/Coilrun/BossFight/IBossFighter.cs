using System.Numerics;
using Engine;
using Engine.Motion;

namespace Coilrun.BossFight;

/// <summary>One of the two snakes of a duel.</summary>
public interface IBossFighter
{
    /// <summary>How name plates stand before the camera of a duel.</summary>
    static readonly Quaternion BOSSFIGHT_ROTATION = Space.FromEuler(37, -15, 0);

    void ReadyToBossFight(Vector3 startPos);

    void StartBossFight(Vector3 endPosition, float duration, Curve ease);
}
