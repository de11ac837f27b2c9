/*
 * Builds routines that animate positions, sizes, scales, rotations, colours, alpha and numbers.
 * Most methods hand a lambda that writes one property to Co_Lerp, or to Co_Free where the value
 * may pass its ends; Co_Lerp only adds the clamp and leaves the timing to Co_Free. Loops and
 * bounces mostly yield such routines one after another. Nothing runs until the returned enumerator
 * is started as a routine, and one that is stopped midway neither reaches its target nor calls
 * back.
 */
using System.Collections;
using System.Numerics;
using Coilrun.CurrencyHUD;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>
/// Routines that take one property from a start to a target along a curve and then call back. They count game time, write
/// for the first time one frame after their start, and always end exactly at the target.
/// </summary>
public static class SimpleLerp
{
    /// <summary>
    /// An absolute scale, not a factor: an element that stands at 2 goes to 1.7 by 0.6 as well.
    /// </summary>
    private static readonly Vector3 Squashed = new(1.7f, 0.6f, 1);

    private static float DeltaTime => Host.Current.Clock.DeltaTime;

    public static IEnumerator Co_LerpAnchoredPosition(
        RectTransform rtf, Vector2 startPos, Vector2 targetPos, Curve curve, float duration, Action? callback = null) =>
        Co_Lerp(curve, duration, t => rtf.AnchoredPosition = Vector2.Lerp(startPos, targetPos, t), callback);

    public static IEnumerator Co_LerpAnchoredPosition(
        RectTransform rtf, Vector2 startPos, Vector2 targetPos, Curve curve, float delay, float duration, Action? callback)
    {
        // Nothing is written during the delay, so the element stays where it is and not at
        // startPos. Mind the order of arguments: delay and duration are both floats, and a swap
        // would compile.
        yield return CoroutineUtil.WaitForSeconds(delay);
        yield return Co_LerpAnchoredPosition(rtf, startPos, targetPos, curve, duration, callback);
    }

    public static IEnumerator Co_LerpAnchoredPosition_Loop(
        RectTransform rtf, Vector2 startPos, Vector2 targetPos, Curve curve, float duration)
    {
        // Doesn't end by itself, so a routine that yields this one never gets past it. Whoever
        // starts it has to stop it.
        while (true)
        {
            yield return Co_LerpAnchoredPosition(rtf, startPos, targetPos, curve, duration);
            yield return Co_LerpAnchoredPosition(rtf, targetPos, startPos, curve, duration);
        }
    }

    public static IEnumerator Co_LerpAnchoredPosition_Bezier(
        RectTransform rtf, Vector2 startPos, Vector2 midPos, Vector2 targetPos,
        float duration, Curve curve, Action? callback = null) =>
        Co_Free(curve, duration, t => rtf.AnchoredPosition = startPos.CalcBezier(midPos, targetPos, t), callback);

    public static IEnumerator Co_LerpSize(
        RectTransform rtf, Vector2 startSize, Vector2 targetSize, Curve curve, float lerpTime, Action? callback = null) =>
        Co_Lerp(curve, lerpTime, t => rtf.SizeOffset = Vector2.Lerp(startSize, targetSize, t), callback);

    public static IEnumerator Co_LerpScale(
        Transform tf, Vector3 startScale, Vector3 targetScale, Curve curve, float lerpTime, Action? callback = null) =>
        Co_Lerp(curve, lerpTime, t => tf.LocalScale = Vector3.Lerp(startScale, targetScale, t), callback);

    /// <summary>
    /// Grows from nothing to a scale of 1, whatever scale the element had before.
    /// </summary>
    public static IEnumerator Co_LerpScale(Transform tf, Curve curve, float lerpTime, Action? callback = null) =>
        Co_LerpScale(tf, Vector3.Zero, Vector3.One, curve, lerpTime, callback);

    /// <summary>Up to the target, back, and up once more.</summary>
    public static IEnumerator Co_LerpScale_Loop(
        Transform tf, Vector3 startScale, Vector3 targetScale, Curve curve, float lerpTime)
    {
        yield return Co_LerpScale(tf, startScale, targetScale, curve, lerpTime);
        // The way back counts the time down, so the curve is played in reverse. It starts one
        // frame below lerpTime because the first leg has just written the target: with 0.5 seconds
        // and frames of 0.1, the curve is asked at about 0.8, 0.6, 0.4 and 0.2.
        for (float elapsed = lerpTime - DeltaTime; elapsed > 0; elapsed -= DeltaTime)
        {
            tf.LocalScale = Vector3.Lerp(startScale, targetScale, Math.Clamp(curve.Evaluate(elapsed / lerpTime), 0, 1));
            yield return null;
        }

        // The countdown ends without writing its zero point, so the start is set here before the
        // last rise.
        tf.LocalScale = startScale;
        yield return Co_LerpScale(tf, startScale, targetScale, curve, lerpTime);
    }

    public static IEnumerator Co_LerpLocalPosition(
        Transform tf, Vector3 startPos, Vector3 targetPos, Curve curve, float duration, Action? doneCallback = null) =>
        Co_Lerp(curve, duration, t => tf.LocalPosition = Vector3.Lerp(startPos, targetPos, t), doneCallback);

    public static IEnumerator Co_LerpWorldPosition(
        Transform tf, Vector3 startPos, Vector3 targetPos, Curve curve, float duration, Action? doneCallback = null) =>
        Co_Lerp(curve, duration, t => tf.Position = Vector3.Lerp(startPos, targetPos, t), doneCallback);

    /// <summary>There and back; without <paramref name="yoyo"/> once, and then it stands at the target.</summary>
    public static IEnumerator Co_LerpWorldPosition(
        Transform tf, Vector3 startPos, Vector3 targetPos, Curve curve, float duration, bool yoyo)
    {
        do
        {
            yield return Co_LerpWorldPosition(tf, startPos, targetPos, curve, duration);
            yield return Co_LerpWorldPosition(tf, targetPos, startPos, curve, duration);
        }
        while (yoyo);

        // Reached only without yoyo. The way back has just ended at startPos, and this write puts
        // the element at the target.
        tf.Position = targetPos;
    }

    public static IEnumerator Co_LerpPosition_Bezier(
        Transform tf, Vector3 startPos, Vector3 midPos, Vector3 targetPos,
        float duration, Curve curve, Action? callback = null) =>
        Co_Free(curve, duration, t => tf.Position = startPos.CalcBezier(midPos, targetPos, t), callback);

    public static IEnumerator Co_LerpLocalPosition_Bezier(
        Transform tf, Vector3 startPos, Vector3 midPos, Vector3 targetPos,
        float duration, Curve curve, Action? callback = null) =>
        Co_Free(curve, duration, t => tf.LocalPosition = startPos.CalcBezier(midPos, targetPos, t), callback);

    /// <summary>
    /// Quaternion.Lerp takes the shorter way round and may end on the negated form of the target,
    /// which is the same turn in other numbers. Assigning targetRot itself makes the end exact.
    /// </summary>
    public static IEnumerator Co_LerpRotation(
        Transform tf, Quaternion startRot, Quaternion targetRot, float duration, Curve curve) =>
        Co_Lerp(curve, duration, t => tf.Rotation = t >= 1 ? targetRot : Quaternion.Lerp(startRot, targetRot, t), null);

    /// <param name="tf">What turns.</param>
    /// <param name="startRot">In degrees.</param>
    /// <param name="targetRot">In degrees.</param>
    /// <param name="duration">In seconds.</param>
    /// <param name="curve">Over times from 0 to 1.</param>
    public static IEnumerator Co_LerpRotation(Transform tf, Vector3 startRot, Vector3 targetRot, float duration, Curve curve) =>
        Co_LerpRotation(tf, Space.FromEuler(startRot), Space.FromEuler(targetRot), duration, curve);

    /// <summary>For images and texts alike.</summary>
    public static IEnumerator Co_LerpColor(
        Widget image, Color startColor, Color targetColor, float duration, Curve curve, Action? doneCallback = null) =>
        Co_Lerp(curve, duration, t => image.Color = Color.Lerp(startColor, targetColor, t), doneCallback);

    public static IEnumerator Co_LerpAlpha(
        CanvasGroup canvasGroup, float startAlpha, float targetAlpha, float duration, Curve curve, Action? doneCallback = null) =>
        Co_Lerp(curve, duration, t => canvasGroup.Alpha = float.Lerp(startAlpha, targetAlpha, t), doneCallback);

    /// <summary>
    /// The cast cuts off the fraction: from 0 to 10, a t of 0.55 shows 5. Since t isn't clamped, a
    /// curve that overshoots shows numbers beyond the target for a while.
    /// </summary>
    public static IEnumerator Co_LerpNumber(Text tmp, int startNum, int targetNum, float duration, Curve curve) =>
        Co_Free(curve, duration, t => tmp.Value = $"{(int)Count(startNum, targetNum, t)}", null);

    public static IEnumerator Co_LerpCurrency(Text tmp, long startNum, long targetNum, float duration, Curve curve) =>
        Co_Free(
            curve, duration, t => tmp.Value = $"x{CurrencyHUDManager.GetCurrencyUnit(Count(startNum, targetNum, t), true)}",
            null);

    /// <summary>To the target and back, half of the time each way.</summary>
    public static IEnumerator Co_Bounce(
        RectTransform rtf, Vector2 startPos, Vector2 targetPos, float duration, Curve curve, Action? halfCallback = null)
    {
        // One clock runs up to half and then down to zero, so the way back retraces the curve.
        // With a duration of 1, the curve is asked at 0.5 when elapsed is 0.25, on both ways.
        float half = duration * 0.5f, elapsed = 0;
        while (elapsed < half)
        {
            yield return null;
            elapsed += DeltaTime;
            Show();
        }

        // Runs at the turn, in the same step as the last write of the way out and before the way
        // back begins.
        halfCallback?.Invoke();
        while (elapsed > 0)
        {
            yield return null;
            elapsed -= DeltaTime;
            Show();
        }

        // The last step may take elapsed below zero, so the exact start is written at the end.
        rtf.AnchoredPosition = startPos;

        void Show() => rtf.AnchoredPosition = Vector2.Lerp(startPos, targetPos, Math.Clamp(curve.Evaluate(elapsed / half), 0, 1));
    }

    /// <summary>Squashes flat and springs back.</summary>
    public static IEnumerator Co_Bounce_Horizontal(Transform tf, float duration, Curve curve)
    {
        // Read at the routine's first step, not when the method is called. Start it while the
        // element is at rest: a scale caught in the middle of another animation would become the
        // one it returns to.
        var start = tf.LocalScale;
        // The way down takes longer than the way back: of 1 second, 0.6 and 0.4.
        yield return Co_LerpScale(tf, start, Squashed, curve, 0.6f * duration);
        yield return Co_LerpScale(tf, Squashed, start, curve, 0.4f * duration);
    }

    public static IEnumerator Co_BounceScale(Transform tf, Vector3 targetScale, Curve curve, float duration, bool loop = false)
    {
        // Also read at the first step, and kept for all rounds of the loop, so repeated bounces
        // don't drift.
        var start = tf.LocalScale;
        do
        {
            yield return Co_LerpScale(tf, start, targetScale, curve, duration / 2);
            yield return Co_LerpScale(tf, targetScale, start, curve, duration / 2);
        }
        while (loop);

        tf.LocalScale = start;
    }

    public static IEnumerator Co_BounceScale(Transform tf, Vector3 targetScale, Curve curve, float duration, Action? callback)
    {
        // Four arguments pick the overload with the optional loop, because the callback here has
        // no default. It therefore bounces once and doesn't call itself.
        yield return Co_BounceScale(tf, targetScale, curve, duration);
        callback?.Invoke();
    }

    public static IEnumerator Co_BounceRotation(
        Transform tf, Quaternion targetRot, float duration, Curve curve, Action? callback = null)
    {
        // The world rotation at the first step is what the element returns to. If its parent turns
        // meanwhile, it still goes back to this one.
        var start = tf.Rotation;
        yield return Co_LerpRotation(tf, start, targetRot, duration / 2, curve);
        yield return Co_LerpRotation(tf, targetRot, start, duration / 2, curve);
        callback?.Invoke();
    }

    public static IEnumerator Co_Invoke(float duration, Action? doneCallback)
    {
        // Writes no property; it only puts a call off. If the routine is stopped during the wait,
        // the call is lost, so it has to run on something that outlives the delay.
        yield return CoroutineUtil.WaitForSeconds(duration);
        doneCallback?.Invoke();
    }

    /// <summary>Waits for the next press, wherever it lands.</summary>
    public static IEnumerator Co_WaitToTouch(Action? callback)
    {
        while (!Host.Current.Pointer.IsPressStart) yield return null;
        // The press is tested before the first wait, so one that starts in the same frame as the
        // routine ends it at once.
        callback?.Invoke();
    }

    /// <summary>
    /// Clamps what the curve returns, not the time: a result of 1.1 is shown as 1, and one of -0.1
    /// as 0.
    /// </summary>
    private static IEnumerator Co_Lerp(Curve curve, float duration, Action<float> show, Action? callback) =>
        Co_Free(curve, duration, t => show(Math.Clamp(t, 0, 1)), callback);

    /// <summary>Without limits, so that a curve that overshoots carries the value beyond its target.</summary>
    private static IEnumerator Co_Free(Curve curve, float duration, Action<float> show, Action? callback)
    {
        // With a duration of zero or less the loop is skipped: nothing is divided by zero, and the
        // target and the callback come without a frame of waiting.
        for (float elapsed = 0; elapsed < duration;)
        {
            yield return null;
            // Time is added after the wait, so the last step usually passes the duration. With 0.5
            // seconds and frames of 0.2, the curve is asked at 0.4, 0.8 and 1.2, and the end value
            // follows in that same step.
            elapsed += DeltaTime;
            show(curve.Evaluate(elapsed / duration));
        }

        // Doesn't ask the curve, so even one that returns to 0 leaves the property at its target.
        // The callback comes after this write and finds the final value in place.
        show(1);
        callback?.Invoke();
    }

    // Exact at its end, where a float would miss the last digits of a large amount.
    private static long Count(long start, long target, float t) => t == 1 ? target : (long)(start + (t * (target - start)));
}
