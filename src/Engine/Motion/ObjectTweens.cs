/*
 * Starts tweens that move, scale and turn the Transform of a component's object. Each
 * MotionProperty below turns one value of the Transform into four numbers and back, and the
 * extension methods pair it with an end value and a duration in a PropertyTween. Turns exist in
 * two forms: quaternions for the shortest way, and angles for whole turns. Clips use the local
 * position, scale and rotation too.
 */
using System.Numerics;

namespace Engine.Motion;

/// <summary>The movements of any object, called on it or on one of its components.</summary>
public static class ObjectTweens
{
    /// <summary>
    /// Three numbers fill the vector; the fourth is 0 and is dropped on writing.
    /// </summary>
    private static readonly MotionProperty Position =
        MotionProperty.Of<Transform>(t => new Vector4(t.Position, 0), (t, value) => t.Position = value.AsVector3());

    internal static readonly MotionProperty LocalPosition =
        MotionProperty.Of<Transform>(t => new Vector4(t.LocalPosition, 0), (t, value) => t.LocalPosition = value.AsVector3());

    internal static readonly MotionProperty LocalScale =
        MotionProperty.Of<Transform>(t => new Vector4(t.LocalScale, 0), (t, value) => t.LocalScale = value.AsVector3());

    /// <summary>
    /// Angles are mixed number by number, as no mix is given: halfway from 0 to 720 lies 360. As a
    /// quaternion, 720 degrees would be the same turn as 0, and nothing would move.
    /// </summary>
    private static readonly MotionProperty LocalEuler =
        MotionProperty.Of<Transform>(t => new Vector4(t.LocalEuler, 0), (t, value) => t.LocalEuler = value.AsVector3());

    internal static readonly MotionProperty LocalRotation =
        MotionProperty.Of<Transform>(t => ToVector(t.LocalRotation), (t, value) => t.LocalRotation = ToTurn(value), MixTurns);

    private static readonly MotionProperty Rotation =
        MotionProperty.Of<Transform>(t => ToVector(t.Rotation), (t, value) => t.Rotation = ToTurn(value), MixTurns);

    public static Tween MoveTo(this Component item, Vector3 end, double seconds) => Tween(item, Position, end, seconds);

    /// <summary>
    /// The end value is repeated on all three axes, and the last argument picks the one that
    /// counts: 0 for x, 1 for y, 2 for z.
    /// </summary>
    public static Tween MoveXTo(this Component item, float end, double seconds) =>
        Tween(item, Position, new Vector3(end), seconds, 0);

    public static Tween MoveYTo(this Component item, float end, double seconds) =>
        Tween(item, Position, new Vector3(end), seconds, 1);

    public static Tween MoveZTo(this Component item, float end, double seconds) =>
        Tween(item, Position, new Vector3(end), seconds, 2);

    public static Tween MoveLocalYTo(this Component item, float end, double seconds) =>
        Tween(item, LocalPosition, new Vector3(end), seconds, 1);

    public static Tween ScaleTo(this Component item, float end, double seconds) => ScaleTo(item, new Vector3(end), seconds);

    public static Tween ScaleTo(this Component item, Vector3 end, double seconds) => Tween(item, LocalScale, end, seconds);

    /// <summary>Turns the shortest way, relative to the parent. Angles in degrees.</summary>
    public static Tween TurnTo(this Component item, Vector3 euler, double seconds) =>
        new PropertyTween(item.Transform, LocalRotation, ToVector(Space.FromEuler(euler)), seconds);

    /// <summary>Turns the shortest way to a rotation in the world.</summary>
    public static Tween TurnTo(this Component item, Quaternion rotation, double seconds) =>
        new PropertyTween(item.Transform, Rotation, ToVector(rotation), seconds);

    /// <summary>Runs through all angles up to the given ones, relative to the parent: 720 degrees are two whole turns.</summary>
    public static Tween SpinTo(this Component item, Vector3 euler, double seconds) => Tween(item, LocalEuler, euler, seconds);

    /// <summary>Ends every tween of this component's object silently, whichever component it moves.</summary>
    public static void StopTweens(this Component item) => item.Host.Tweens.Stop(item.SceneObject);

    private static PropertyTween Tween(
        Component item, MotionProperty property, Vector3 end, double seconds, int axis = PropertyTween.AllAxes) =>
        new(item.Transform, property, new Vector4(end, 0), seconds, axis);

    /// <summary>
    /// ClipProperty.Turn takes the four numbers apart in this same order, so both must change
    /// together.
    /// </summary>
    private static Vector4 ToVector(Quaternion q) => new(q.X, q.Y, q.Z, q.W);

    private static Quaternion ToTurn(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    /// <summary>
    /// Slerp takes the shorter arc, and Normalize keeps rounding from bending the result away from
    /// unit length. At 1 the end value itself is returned, so a finished turn is exact.
    /// </summary>
    private static Vector4 MixTurns(Vector4 from, Vector4 to, float t) =>
        t == 1 ? to : ToVector(Quaternion.Normalize(Quaternion.Slerp(ToTurn(from), ToTurn(to), t)));
}
