using Engine;

namespace Coilrun.Util;

/// <summary>Counts who needs several fingers at once. A mouse is one; the count is kept for those who ask.</summary>
public static class MultiTouchHelper
{
    public static bool IsEnabled => Host.Current.Get<Counter>().Count > 0;

    public static void EnableMultiTouch() => Change(nameof(EnableMultiTouch), count => count + 1);

    public static void DisableMultiTouch() => Change(nameof(DisableMultiTouch), count => Math.Max(0, count - 1));

    public static void ResetMultiTouch() => Change(nameof(ResetMultiTouch), _ => 0);

    private static void Change(string operation, Func<int, int> next)
    {
        var counter = Host.Current.Get<Counter>();
        counter.Count = next(counter.Count);
        Host.Current.Log.Info($"[MultiTouchHelper] {operation}: {IsEnabled}");
    }

    private sealed class Counter
    {
        public int Count { get; set; }
    }
}
