namespace Engine.Tests;

/// <summary>Counts what code allocates. Now and then the runtime adds something of its own, so the least of several runs counts.</summary>
internal static class Allocations
{
    private const int MostRuns = 5;

    /// <param name="work">Has run before, and can run again.</param>
    /// <returns>Bytes.</returns>
    public static long Of(Action work)
    {
        long least = long.MaxValue;
        for (int run = 0; run < MostRuns && least > 0; run++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        return least;
    }
}
