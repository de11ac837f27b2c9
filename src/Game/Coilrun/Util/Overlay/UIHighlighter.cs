/*
 * Moves a strip across an element by changing its X between the two ends of a range. Both
 * Do_Highlight overloads run the same routine, which waits, sweeps, and then either repeats after
 * a pause or puts the strip back and calls back. Enabling puts the strip at its start and may
 * begin the loop.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>Sweeps a strip of light over an element.</summary>
public sealed class UIHighlighter : Component
{
    public RectTransform Light { get; init; } = null!;

    public Curve HighlightCurve { get; init; } = AnimationCurveHelper.Preset.EaseInOut;

    /// <summary>Where the strip starts and ends.</summary>
    public Vector2 HighlightXPosRange { get; init; }

    public float HighlightDuration { get; init; } = 0.6f;

    /// <summary>Sweeps again and again from the moment the element shows.</summary>
    public bool OnStartDo { get; init; }

    public float StartDelayTime { get; init; }

    /// <summary>Seconds between two sweeps.</summary>
    public float EndDelayTime { get; init; } = 2;

    public void Do_Highlight(bool loop)
    {
        if (SceneObject.ActiveInHierarchy) StartRoutine(Co_Sweep(loop, null));
    }

    public void Do_Highlight(Action? callback)
    {
        // On an inactive object no sweep starts, and the callback isn't called either.
        if (SceneObject.ActiveInHierarchy) StartRoutine(Co_Sweep(false, callback));
    }

    public void Stop_Highlight()
    {
        StopRoutines();
        // A sweep cut short would leave the strip lying over the element.
        Put(0);
    }

    protected override void OnEnabled()
    {
        Put(0);
        if (OnStartDo) Do_Highlight(loop: true);
    }

    private IEnumerator Co_Sweep(bool loop, Action? callback)
    {
        yield return CoroutineUtil.WaitForSeconds(StartDelayTime);
        do
        {
            Put(0);
            for (float elapsed = 0; elapsed < HighlightDuration;)
            {
                yield return null;
                elapsed += Host.Clock.DeltaTime;
                // The last step may pass the duration; the clamp keeps the strip within its range.
                Put(Math.Clamp(HighlightCurve.Evaluate(elapsed / HighlightDuration), 0, 1));
            }

            if (loop) yield return Wait.Seconds(EndDelayTime);
        }
        while (loop);

        Put(0);
        callback?.Invoke();
    }

    /// <summary>
    /// Share 0 is the start and 1 the end: from -100 to 100, a share of 0.25 gives -50. Y stays as
    /// it is.
    /// </summary>
    private void Put(float share) =>
        Light.AnchoredPosition =
            Light.AnchoredPosition with { X = float.Lerp(HighlightXPosRange.X, HighlightXPosRange.Y, share) };
}
