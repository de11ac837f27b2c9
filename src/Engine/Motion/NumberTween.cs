namespace Engine.Motion;

/// <summary>Takes a number from one value to another and hands it to a setter.</summary>
internal sealed class NumberTween(double from, double to, double seconds, Action<double> set)
    : Tween(Host.Current, seconds, EEase.OutQuad)
{
    private protected override void ShowStart() => set(from);

    private protected override void Show(long run, float progress, ELoop loop)
    {
        double way = loop == ELoop.Incremental ? run + progress : progress;
        // The end value comes exactly, whatever the rounding on the way.
        set(way == 1 ? to : from + (to - from) * way);
    }
}
