using System.Collections;

namespace Ostrel.Util;

/// <summary>How a tween runs.</summary>
public static partial class TweenUtil
{
    public static float Linear(float t) => t;

    /// <summary>There and back: 0 at 0 and 1, and 1 in the middle.</summary>
    public static float Yoyo(float t) => 1 - MathF.Abs((2 * t) - 1);

    /// <summary>The share of a period that has passed.</summary>
    public static float Repeat(double t, double length) => (float)(t % length / length);

    private static Token Start(ITweenJob job, Params args, bool isLoop, Action<int>? doneCallback)
    {
        if (job is null) throw new ArgumentNullException(nameof(job), "TweenUtil : job is null");
        double secBegin = args.SecBegin ?? args.GetTimer()();
        int id = UpdateService.Instance.AddJob(Co_Run(job, args, secBegin, isLoop), doneCallback);
        return new Token(id, args.TimeType, secBegin);
    }

    private static IEnumerator Co_Run(ITweenJob job, Params args, double secBegin, bool isLoop)
    {
        var (timer, bend) = (args.GetTimer(), args.TimeModular ?? Linear);
        // The first step shows the start, whatever the clock says.
        for (double passed = 0; isLoop || passed < args.SecDuration; passed = timer() - secBegin)
        {
            if (job.IsInvalid) yield break;
            float progress = isLoop ? Repeat(passed, args.SecDuration) : (float)(passed / args.SecDuration);
            job.Set(bend(args.IsYoyo ? Yoyo(progress) : progress));
            yield return null;
        }

        if (job.IsInvalid) yield break;
        if (args.IsYoyo) job.SetStart();
        else job.SetEnd();
    }
}
