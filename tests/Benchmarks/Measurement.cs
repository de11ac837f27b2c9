/*
 * Holds time and allocated bytes of a piece of work. Once takes a single sample, Of warms up and
 * gathers 400 of them, and Usual reduces samples to medians.
 */
using System.Diagnostics;

namespace Benchmarks;

/// <summary>What one frame of something costs: the medians of many.</summary>
internal readonly record struct Measurement(double Milliseconds, long Bytes)
{
    private const double WarmUp = 0.5; // seconds, in which the compiler improves what runs often
    private const int Frames = 400;

    public static Measurement operator +(Measurement a, Measurement b) => new(a.Milliseconds + b.Milliseconds, a.Bytes + b.Bytes);

    /// <summary>
    /// Time stops at zero, since noise can make the part taken off the larger one; bytes may become
    /// negative.
    /// </summary>
    public static Measurement operator -(Measurement a, Measurement b) =>
        new(Math.Max(a.Milliseconds - b.Milliseconds, 0), a.Bytes - b.Bytes);

    public static Measurement Of(Action frame)
    {
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < WarmUp;) frame();
        var all = new List<Measurement>(Frames);
        for (int i = 0; i < Frames; i++) all.Add(Once(frame));
        return Usual(all);
    }

    /// <summary>
    /// Bytes are counted for the calling thread only, so what the work allocates on other threads
    /// is missing.
    /// </summary>
    public static Measurement Once(Action work)
    {
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        long start = Stopwatch.GetTimestamp();
        work();
        double time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        return new Measurement(time, GC.GetAllocatedBytesForCurrentThread() - bytes);
    }

    /// <summary>
    /// Both medians are sorted separately and may come from different frames. Of 400 samples, each
    /// is the one at index 200; an empty list throws.
    /// </summary>
    public static Measurement Usual(List<Measurement> all) => new(
        all.Select(static one => one.Milliseconds).Order().ElementAt(all.Count / 2),
        all.Select(static one => one.Bytes).Order().ElementAt(all.Count / 2));
}
