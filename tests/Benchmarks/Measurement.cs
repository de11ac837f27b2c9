using System.Diagnostics;

namespace Benchmarks;

/// <summary>What one frame of something costs: the median of many, after a warm-up.</summary>
internal readonly record struct Measurement(double Milliseconds, long Bytes)
{
    private const int WarmUp = 200;
    private const int Frames = 400;

    public static Measurement Of(Action frame)
    {
        for (int i = 0; i < WarmUp; i++) frame();
        var times = new double[Frames];
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Frames; i++)
        {
            long start = Stopwatch.GetTimestamp();
            frame();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Array.Sort(times);
        return new Measurement(times[Frames / 2], bytes / Frames);
    }
}
