using System.Numerics;
using Engine.Motion;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>A part of the arena that grows as a whole, and away from the centre, when the map grows.</summary>
public abstract class ExpandingPlace : BehaviourBase, FieldExpander.IExpanderable
{
    public void StartExpandField(Vector3? center, float scaleRatio, float duration, EEase easeType, Action? onComplete)
    {
        FieldExpander.ExpandScale(
            scale => Transform.LocalScale = scale, () => Transform.LocalScale, center, scaleRatio, duration, easeType, null);
        FieldExpander.ExpandPosition(
            position => Transform.Position = position, () => Transform.Position,
            center, scaleRatio, duration, easeType, onComplete);
    }

    public void ApplyExpandField(Vector3? center, float scaleRatio) =>
        StartExpandField(center, scaleRatio, 0, EEase.InOutQuad, null);
}
