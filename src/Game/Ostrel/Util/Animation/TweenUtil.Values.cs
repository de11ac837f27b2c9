/*
 * Builds setters that take a progress and write one value of an object. Each reads its start while
 * it is built and keeps it, so later calls depend on the progress alone. Positions and scales go
 * through Line, rotations through Turn, and the look-at methods first make a rotation from a
 * direction.
 */
using System.Numerics;
using Engine;
using Engine.Motion;

namespace Ostrel.Util;

/// <summary>What each tween shows at a progress from 0 to 1, and beyond for one that swings.</summary>
public static partial class TweenUtil
{
    private static Action<float> Position(Component to, Vector3 end) =>
        Line(Of(to).Position, end, value => to.Transform.Position = value);

    private static Action<float> LocalPosition(Component to, Vector3 end) =>
        Line(Of(to).LocalPosition, end, value => to.Transform.LocalPosition = value);

    private static Action<float> Scale(Component to, Vector3 end) =>
        Line(Of(to).LocalScale, end, value => to.Transform.LocalScale = value);

    /// <summary>
    /// The angles go along as given, so that whole turns beyond 360 degrees are kept.
    /// </summary>
    private static Action<float> Rotation(Component to, Vector3 end) =>
        Turn(Of(to).Rotation, Space.FromEuler(end), end, value => to.Transform.Rotation = value);

    /// <summary>
    /// A rotation holds no count of whole turns; its angles come from Space.ToEuler.
    /// </summary>
    private static Action<float> Rotation(Component to, Quaternion end) =>
        Turn(Of(to).Rotation, end, Space.ToEuler(end), value => to.Transform.Rotation = value);

    private static Action<float> LocalRotation(Component to, Vector3 end) =>
        Turn(Of(to).LocalRotation, Space.FromEuler(end), end, value => to.Transform.LocalRotation = value);

    private static Action<float> LocalRotation(Component to, Quaternion end) =>
        Turn(Of(to).LocalRotation, end, Space.ToEuler(end), value => to.Transform.LocalRotation = value);

    private static Action<float> LookAt(Component to, Vector3 point) => Rotation(to, Space.Look(point - Of(to).Position));

    private static Action<float> LocalLookAt(Component to, Vector3 point) =>
        LocalRotation(to, Space.Look(point - Of(to).LocalPosition));

    private static Action<float> Color<T>(T to, Color end)
        where T : Component, IColored
    {
        var start = Living(to).Color;
        return progress => to.Color = start.LerpUnclamped(end, progress, isRGBA: true);
    }

    private static Transform Of(Component to) => Living(to).Transform;

    /// <summary>
    /// Runs while a setter is built, not at each write.
    /// </summary>
    private static T Living<T>(T? to)
        where T : SceneItem => to.IsGone() ? throw new ArgumentException("TweenUtil : to is null") : to;

    /// <summary>
    /// Vector3.Lerp doesn't clamp: a progress of 1.2 goes a fifth of the way past the end.
    /// </summary>
    private static Action<float> Line(Vector3 start, Vector3 end, Action<Vector3> write) =>
        progress => write(Vector3.Lerp(start, end, progress));

    // Turns by angles, in the frame of the start. They don't add up to the end about several axes, so that comes exactly.
    private static Action<float> Turn(Quaternion start, Quaternion end, Vector3 endAngles, Action<Quaternion> write)
    {
        // From 90 to 450 degrees about one axis the way is 360, so half the progress shows 270.
        var way = endAngles - Space.ToEuler(start);
        // Only a progress of exactly 1 gives the end itself; beyond it the angles count again.
        return progress => write(progress == 1 ? end : start * Space.FromEuler(way * progress));
    }
}
