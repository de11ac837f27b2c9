using System.Collections;
using Engine;

namespace Ostrel.Util;

/// <summary>How a tween runs.</summary>
public static partial class TweenUtil
{
    /// <summary>There and back: 0 at 0 and 1, and 1 in the middle.</summary>
    public static float Yoyo(float t) => 1 - MathF.Abs((2 * t) - 1);

    /// <summary>The share of a period that has passed.</summary>
    public static float Repeat(double t, double length) => (float)(t % length / length);

    private static Token Tween(SceneItem to, Action<float> show, Params args, Action<int>? doneCallback) =>
        new(UpdateService.Instance.AddJob(Co_Run(to, show, args, isLoop: false), doneCallback));

    private static Token Loop(SceneItem to, Action<float> show, Params args, Action<int>? doneCallback = null)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(args.SecDuration);
        return new Token(UpdateService.Instance.AddJob(Co_Run(to, show, args, isLoop: true), doneCallback));
    }

    private static IEnumerator Co_Run(SceneItem to, Action<float> show, Params args, bool isLoop)
    {
        double secBegin = args.SecBegin ?? args.Now;
        // The first step shows the start, whatever the clock says.
        for (double passed = 0; isLoop || passed < args.SecDuration; passed = args.Now - secBegin)
        {
            if (to.IsGone()) yield break;
            float progress = isLoop ? Repeat(passed, args.SecDuration) : (float)(passed / args.SecDuration);
            if (args.IsYoyo) progress = Yoyo(progress);
            show(args.TimeModular?.Invoke(progress) ?? progress);
            yield return null;
        }

        if (!to.IsGone()) show(args.IsYoyo ? 0 : 1);
    }
}
