/*
 * Builds a rotation job for each kind of turn and passes it to TweenManual or LoopManual, which
 * start it. An overload without a start reads the present rotation and forwards to the one that
 * takes both ends. The look-at methods work out a goal rotation and go through the quaternion
 * overloads. A tween that runs out finishes on the exact end, or on the start with IsYoyo; a loop
 * repeats its run until it is stopped or its object goes.
 */
using System.Numerics;
using Engine;

namespace Ostrel.Util;

/// <summary>
/// Turns. Given in degrees they run through all angles, 720 are two whole turns; given as rotations they run through the
/// difference of their angles, from 350 to 10 degrees the long way.
/// </summary>
public static partial class TweenUtil
{
    /// <summary>
    /// The start is read at this call, even when args.SecBegin lies later.
    /// </summary>
    public static Token TweenRotation(Component to, Vector3 end, Params args, Action<int>? doneCallback = null) =>
        TweenRotation(to, Living(to).Transform.Euler, end, args, doneCallback);

    /// <summary>
    /// The job keeps end - start as angles: from 0 to 720 about one axis, a progress of 0.25 shows
    /// 180 degrees.
    /// </summary>
    public static Token TweenRotation(Component to, Vector3 start, Vector3 end, Params args, Action<int>? doneCallback = null) =>
        TweenManual(new WorldRotationJob(Living(to), start, end), args, doneCallback);

    public static Token TweenRotation(Component to, Quaternion end, Params args, Action<int>? doneCallback = null) =>
        TweenRotation(to, Living(to).Transform.Rotation, end, args, doneCallback);

    /// <summary>
    /// The job subtracts the Euler angles of the two: 350 and 10 differ by -340, so halfway it
    /// shows 180.
    /// </summary>
    public static Token TweenRotation(
        Component to, Quaternion start, Quaternion end, Params args, Action<int>? doneCallback = null) =>
        TweenManual(new WorldRotationJob(Living(to), start, end), args, doneCallback);

    public static Token LoopRotation(Component to, Vector3 end, Params args) =>
        LoopRotation(to, Living(to).Transform.Euler, end, args);

    /// <summary>
    /// Each run jumps back to the start. That doesn't show when both ends look alike, as 0 and 360
    /// do, or when IsYoyo leads back.
    /// </summary>
    public static Token LoopRotation(Component to, Vector3 start, Vector3 end, Params args) =>
        LoopManual(new WorldRotationJob(Living(to), start, end), args);

    public static Token LoopRotation(Component to, Quaternion end, Params args) =>
        LoopRotation(to, Living(to).Transform.Rotation, end, args);

    public static Token LoopRotation(Component to, Quaternion start, Quaternion end, Params args) =>
        LoopManual(new WorldRotationJob(Living(to), start, end), args);

    public static Token TweenLocalRotation(Component to, Vector3 end, Params args, Action<int>? doneCallback = null) =>
        TweenLocalRotation(to, Space.ToEuler(Living(to).Transform.LocalRotation), end, args, doneCallback);

    public static Token TweenLocalRotation(
        Component to, Vector3 start, Vector3 end, Params args, Action<int>? doneCallback = null) =>
        TweenManual(new LocalRotationJob(Living(to), start, end), args, doneCallback);

    public static Token TweenLocalRotation(Component to, Quaternion end, Params args, Action<int>? doneCallback = null) =>
        TweenLocalRotation(to, Living(to).Transform.LocalRotation, end, args, doneCallback);

    public static Token TweenLocalRotation(
        Component to, Quaternion start, Quaternion end, Params args, Action<int>? doneCallback = null) =>
        TweenManual(new LocalRotationJob(Living(to), start, end), args, doneCallback);

    /// <summary>
    /// The angles are read once, so later runs begin there too.
    /// </summary>
    public static Token LoopLocalRotation(Component to, Vector3 end, Params args) =>
        LoopLocalRotation(to, Space.ToEuler(Living(to).Transform.LocalRotation), end, args);

    public static Token LoopLocalRotation(Component to, Vector3 start, Vector3 end, Params args) =>
        LoopManual(new LocalRotationJob(Living(to), start, end), args);

    public static Token LoopLocalRotation(Component to, Quaternion end, Params args) =>
        LoopLocalRotation(to, Living(to).Transform.LocalRotation, end, args);

    public static Token LoopLocalRotation(Component to, Quaternion start, Quaternion end, Params args) =>
        LoopManual(new LocalRotationJob(Living(to), start, end), args);

    /// <summary>
    /// Takes the position of from once; the goal stays when from moves on.
    /// </summary>
    public static Token TweenLookAt(Component to, Component from, Params args, Action<int>? doneCallback = null) =>
        TweenLookAt(Living(to), Goal(from).Position, args, doneCallback);

    /// <summary>
    /// The point to look at is from: seen from (1, 0, 0), the point (4, 0, 0) gives the direction
    /// (3, 0, 0).
    /// </summary>
    public static Token TweenLookAt(Component to, Vector3 from, Params args, Action<int>? doneCallback = null) =>
        TweenRotation(to, Space.Look(from - Living(to).Transform.Position), args, doneCallback);

    public static Token LoopLookAt(Component to, Component from, Params args) =>
        LoopLookAt(Living(to), Goal(from).Position, args);

    public static Token LoopLookAt(Component to, Vector3 from, Params args) =>
        LoopRotation(to, Space.Look(from - Living(to).Transform.Position), args);

    /// <summary>
    /// The point counts in the frame of LocalPosition, as the two are subtracted.
    /// </summary>
    public static Token TweenLocalLookAt(Component to, Vector3 from, Params args, Action<int>? doneCallback = null) =>
        TweenLocalRotation(to, Space.Look(from - Living(to).Transform.LocalPosition), args, doneCallback);

    public static Token LoopLocalLookAt(Component to, Vector3 from, Params args) =>
        LoopLocalRotation(to, Space.Look(from - Living(to).Transform.LocalPosition), args);
}
