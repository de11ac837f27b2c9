using System.Numerics;
using Engine;
using Engine.Motion;

namespace Ostrel.Util;

/// <summary>
/// Takes one value of an object to another, once or again and again, whatever scene is open. Its token stops it silently;
/// at its end, and at the end of its object, it calls back.
/// </summary>
public static partial class TweenUtil
{
    public static Token TweenPosition(Component to, Vector3 end, Params args, Action<int>? doneCallback = null) =>
        Tween(to, Position(to, end), args, doneCallback);

    public static Token LoopPosition(Component to, Vector3 end, Params args) => Loop(to, Position(to, end), args);

    public static Token TweenLocalPosition(Component to, Vector3 end, Params args, Action<int>? doneCallback = null) =>
        Tween(to, LocalPosition(to, end), args, doneCallback);

    public static Token LoopLocalPosition(Component to, Vector3 end, Params args) => Loop(to, LocalPosition(to, end), args);

    /// <summary>Through all angles up to the given ones, in degrees: 720 are two whole turns.</summary>
    public static Token TweenRotation(Component to, Vector3 end, Params args, Action<int>? doneCallback = null) =>
        Tween(to, Rotation(to, end), args, doneCallback);

    public static Token LoopRotation(Component to, Vector3 end, Params args) => Loop(to, Rotation(to, end), args);

    /// <summary>Through the difference of the angles, from 350 to 10 degrees the long way.</summary>
    public static Token TweenRotation(Component to, Quaternion end, Params args, Action<int>? doneCallback = null) =>
        Tween(to, Rotation(to, end), args, doneCallback);

    public static Token LoopRotation(Component to, Quaternion end, Params args) => Loop(to, Rotation(to, end), args);

    public static Token TweenLocalRotation(Component to, Vector3 end, Params args, Action<int>? doneCallback = null) =>
        Tween(to, LocalRotation(to, end), args, doneCallback);

    public static Token LoopLocalRotation(Component to, Vector3 end, Params args) => Loop(to, LocalRotation(to, end), args);

    public static Token TweenLocalRotation(Component to, Quaternion end, Params args, Action<int>? doneCallback = null) =>
        Tween(to, LocalRotation(to, end), args, doneCallback);

    public static Token LoopLocalRotation(Component to, Quaternion end, Params args) => Loop(to, LocalRotation(to, end), args);

    public static Token TweenLookAt(Component to, Vector3 point, Params args, Action<int>? doneCallback = null) =>
        Tween(to, LookAt(to, point), args, doneCallback);

    public static Token LoopLookAt(Component to, Vector3 point, Params args) => Loop(to, LookAt(to, point), args);

    public static Token TweenLocalLookAt(Component to, Vector3 point, Params args, Action<int>? doneCallback = null) =>
        Tween(to, LocalLookAt(to, point), args, doneCallback);

    public static Token LoopLocalLookAt(Component to, Vector3 point, Params args) => Loop(to, LocalLookAt(to, point), args);

    public static Token TweenScale(Component to, Vector3 end, Params args, Action<int>? doneCallback = null) =>
        Tween(to, Scale(to, end), args, doneCallback);

    public static Token LoopScale(Component to, Vector3 end, Params args) => Loop(to, Scale(to, end), args);

    public static Token TweenColor<T>(T to, Color end, Params args, Action<int>? doneCallback = null)
        where T : Component, IColored =>
        Tween(to, Color(to, end), args, doneCallback);

    public static Token LoopColor<T>(T to, Color end, Params args)
        where T : Component, IColored => Loop(to, Color(to, end), args);

    /// <summary>Anything else: <paramref name="interpolate"/> gets a progress from 0 to 1.</summary>
    public static Token TweenManual<T>(T to, Params args, Action<T, float> interpolate, Action<int>? doneCallback = null)
        where T : SceneItem => Tween(Living(to), progress => interpolate(to, progress), args, doneCallback);

    public static Token LoopManual<T>(T to, Params args, Action<T, float> interpolate, Action<int>? doneCallback = null)
        where T : SceneItem => Loop(Living(to), progress => interpolate(to, progress), args, doneCallback);
}
