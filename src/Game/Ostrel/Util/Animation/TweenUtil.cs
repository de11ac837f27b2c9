/*
 * Starts tweens and loops of position, scale, colour or a value of the caller's own. A call
 * without a start reads the present value and forwards to the overload with both ends. That one
 * wraps them in a job, which TweenManual or LoopManual hands to Start for a token. Living and Goal
 * refuse a missing object before anything is started. A tween ends after its duration, while a
 * loop repeats the same run until it is stopped or its object goes.
 */
using System.Numerics;
using Engine;
using Engine.Motion;

namespace Ostrel.Util;

/// <summary>
/// Takes one value of an object to another, once or again and again, whatever scene is open. It begins where the object is,
/// unless a start is given. Its token stops it silently; at its end, and at the end of its object, it calls back.
/// </summary>
public static partial class TweenUtil
{
    /// <summary>
    /// Reads the position of from once, so the tween doesn't follow it. Both objects are checked
    /// first.
    /// </summary>
    public static Token TweenPosition(Component to, Component from, Params args, Action<int>? doneCallback = null) =>
        TweenPosition(Living(to), Goal(from).Position, args, doneCallback);

    /// <summary>
    /// The start is the position at this call, not at the first step.
    /// </summary>
    public static Token TweenPosition(Component to, Vector3 end, Params args, Action<int>? doneCallback = null) =>
        TweenPosition(to, Living(to).Transform.Position, end, args, doneCallback);

    public static Token TweenPosition(Component to, Vector3 start, Vector3 end, Params args, Action<int>? doneCallback = null) =>
        TweenManual(new WorldPositionJob(Living(to), start, end), args, doneCallback);

    public static Token LoopPosition(Component to, Component from, Params args) =>
        LoopPosition(Living(to), Goal(from).Position, args);

    public static Token LoopPosition(Component to, Vector3 end, Params args) =>
        LoopPosition(to, Living(to).Transform.Position, end, args);

    /// <summary>
    /// Each run begins at start again, so the object jumps back from the end unless args.IsYoyo is
    /// set.
    /// </summary>
    public static Token LoopPosition(Component to, Vector3 start, Vector3 end, Params args) =>
        LoopManual(new WorldPositionJob(Living(to), start, end), args);

    public static Token TweenLocalPosition(Component to, Vector3 end, Params args, Action<int>? doneCallback = null) =>
        TweenLocalPosition(to, Living(to).Transform.LocalPosition, end, args, doneCallback);

    public static Token TweenLocalPosition(
        Component to, Vector3 start, Vector3 end, Params args, Action<int>? doneCallback = null) =>
        TweenManual(new LocalPositionJob(Living(to), start, end), args, doneCallback);

    public static Token LoopLocalPosition(Component to, Vector3 end, Params args) =>
        LoopLocalPosition(to, Living(to).Transform.LocalPosition, end, args);

    public static Token LoopLocalPosition(Component to, Vector3 start, Vector3 end, Params args) =>
        LoopManual(new LocalPositionJob(Living(to), start, end), args);

    /// <summary>
    /// Living is needed here as well as in the next overload, because the scale is read first.
    /// </summary>
    public static Token TweenScale(Component to, Vector3 end, Params args, Action<int>? doneCallback = null) =>
        TweenScale(to, Living(to).Transform.LocalScale, end, args, doneCallback);

    public static Token TweenScale(Component to, Vector3 start, Vector3 end, Params args, Action<int>? doneCallback = null) =>
        TweenManual(new ScaleJob(Living(to), start, end), args, doneCallback);

    public static Token LoopScale(Component to, Vector3 end, Params args) =>
        LoopScale(to, Living(to).Transform.LocalScale, end, args);

    public static Token LoopScale(Component to, Vector3 start, Vector3 end, Params args) =>
        LoopManual(new ScaleJob(Living(to), start, end), args);

    /// <summary>
    /// T must be both a Component, to tell when it is gone, and IColored, to be written.
    /// </summary>
    public static Token TweenColor<T>(T to, Color end, Params args, Action<int>? doneCallback = null)
        where T : Component, IColored => TweenColor(to, Living(to).Color, end, args, doneCallback);

    public static Token TweenColor<T>(T to, Color start, Color end, Params args, Action<int>? doneCallback = null)
        where T : Component, IColored => TweenManual(new ColorJob<T>(Living(to), start, end), args, doneCallback);

    public static Token LoopColor<T>(T to, Color end, Params args)
        where T : Component, IColored => LoopColor(to, Living(to).Color, end, args);

    public static Token LoopColor<T>(T to, Color start, Color end, Params args)
        where T : Component, IColored => LoopManual(new ColorJob<T>(Living(to), start, end), args);

    /// <summary>
    /// With a duration of 0 the job shows its end at the first step, without a run.
    /// </summary>
    public static Token TweenManual(ITweenJob job, Params args, Action<int>? doneCallback = null) =>
        Start(job, args, isLoop: false, doneCallback);

    /// <summary>
    /// The action gets the progress after args.TimeModular has bent it, and exactly 1 at the end,
    /// or 0 with IsYoyo.
    /// </summary>
    public static Token TweenManual<T>(T to, Params args, Action<T, float> interpolate, Action<int>? doneCallback = null)
        where T : notnull => TweenManual(new ManualJob<T>(Living(to), interpolate), args, doneCallback);

    /// <summary>Without an end of its own: it calls back when its object goes.</summary>
    public static Token LoopManual(ITweenJob job, Params args, Action<int>? doneCallback = null)
    {
        // A loop divides by its duration to find its place in the run, so 0 can't be allowed here
        // as it is for a tween.
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(args.SecDuration);
        return Start(job, args, isLoop: true, doneCallback);
    }

    public static Token LoopManual<T>(T to, Params args, Action<T, float> interpolate, Action<int>? doneCallback = null)
        where T : notnull => LoopManual(new ManualJob<T>(Living(to), interpolate), args, doneCallback);

    /// <summary>
    /// T may be a plain object, which counts as living unless it is null; a SceneItem must not be
    /// gone either.
    /// </summary>
    private static T Living<T>(T? to)
        where T : notnull =>
        to is null || (to is SceneItem item && item.IsGone()) ? throw new ArgumentException("TweenUtil : to is null") : to;

    /// <summary>
    /// Checks the object that gives the goal, apart from Living, so that the message tells which of
    /// the two is missing.
    /// </summary>
    private static Transform Goal(Component? from) =>
        from.IsGone() ? throw new ArgumentException("TweenUtil : form is null") : from.Transform;
}
