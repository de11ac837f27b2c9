/*
 * Reads a delegate at once in Show and then from Update whenever the interval has passed, writing
 * each result to the label; until the first Show, Update does nothing.
 */
using Engine.UI;

namespace Ostrel.Util.Cheat;

/// <summary>Shows a value that changes while one looks at it.</summary>
public sealed class LiveText : BehaviourBase
{
    private const double UPDATE_INTERVAL = 0.2; // seconds

    private Func<string>? _onUpdate;
    private double _nextLabelUpdateTime;

    public Text Label { get; init; } = null!;

    public void Show(Func<string> onUpdate)
    {
        _onUpdate = onUpdate;
        Refresh(onUpdate);
    }

    protected override void Update()
    {
        if (_onUpdate is not null && Host.Clock.UnscaledTime >= _nextLabelUpdateTime) Refresh(_onUpdate);
    }

    private void Refresh(Func<string> read)
    {
        // Set before the read, so that a callback that throws is tried again after the interval
        // and not in the next frame.
        _nextLabelUpdateTime = Host.Clock.UnscaledTime + UPDATE_INTERVAL;
        Label.Value = read();
    }
}
