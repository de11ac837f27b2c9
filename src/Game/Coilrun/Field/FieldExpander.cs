using System.Numerics;
using Engine.Motion;

namespace Coilrun.Field;

/// <summary>Lets the arena grow with the player: the contracts and movements of everything that grows with it.</summary>
public sealed partial class FieldExpander
{
    /// <summary>Something on the arena that moves away from the centre, and grows where it has a size.</summary>
    public interface IExpanderable
    {
        void StartExpandField(Vector3? center, float scaleRatio, float duration, EEase easeType, Action? onComplete);

        void ApplyExpandField(Vector3? center, float scaleRatio);
    }

    /// <summary>A snake: it keeps its shape along its path and takes the map's speed.</summary>
    public interface IMovable
    {
        void StartExpandField(
            Vector3? center, float scaleRatio, float duration, float speedScale, EEase easeType, Action? onComplete);

        /// <summary>Shows so many growth steps at once. It stays where it is, whatever the centre.</summary>
        void ApplyExpandField(Vector3? center, int scaleLevel);
    }

    /// <summary>Moves a position to where it lies on the grown map, over a time or at once.</summary>
    public static void ExpandPosition(
        Action<Vector3> setter,
        Func<Vector3> getter,
        Vector3? center,
        float scaleRatio,
        float duration,
        EEase easeType,
        Action? onComplete)
    {
        var current = getter();
        Expand(setter, current, ExpanderUtil.ExpandPosition(current, center, scaleRatio), duration, easeType, onComplete);
    }

    public static void ExpandScale(
        Action<Vector3> setter,
        Func<Vector3> getter,
        Vector3? center,
        float scaleRatio,
        float duration,
        EEase easeType,
        Action? onComplete)
    {
        var current = getter();
        Expand(setter, current, ExpanderUtil.ExpandScale(current, scaleRatio), duration, easeType, onComplete);
    }

    private static void Expand(
        Action<Vector3> setter, Vector3 current, Vector3 next, float duration, EEase easeType, Action? onComplete)
    {
        if (duration <= 0)
        {
            End();
            return;
        }

        // An ease that overshoots must not push things through the new walls.
        Tween.Number(0, 1, duration, progress => setter(Vector3.Lerp(current, next, Math.Clamp(progress, 0, 1))))
            .Ease(easeType)
            .OnDone(End);

        void End()
        {
            setter(next);
            onComplete?.Invoke();
        }
    }
}
