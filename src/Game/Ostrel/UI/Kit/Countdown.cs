using System.Collections;
using Engine;
using Engine.UI;
using Ostrel.Util;

namespace Ostrel.UI;

/// <summary>Shows how much time is left, second by second, also while the game is paused.</summary>
public sealed class Countdown : Component
{
    // Every second begins a little after the clock's, so that none is shown twice.
    private const double Late = 0.01;

    private Func<TimeSpan>? _left;
    private Action? _over;

    public Text Label { get; init; } = null!;

    /// <summary>Counts until nothing is left.</summary>
    /// <param name="left">Asked each second: <c>() => end - User.LocalNow</c>.</param>
    /// <param name="over">Called once, at the end or when it is next seen after that; never for one that was begun anew.</param>
    public void Begin(Func<TimeSpan> left, Action? over = null)
    {
        (_left, _over) = (left, over);
        StopRoutines();
        if (IsActiveAndEnabled) StartRoutine(Co_Count());
    }

    protected override void OnEnabled()
    {
        if (_left is not null) StartRoutine(Co_Count());
    }

    private IEnumerator Co_Count()
    {
        while (true)
        {
            var left = _left!();
            Label.Value = TimeUtil.GetRemainTimeText(left);
            if (left <= TimeSpan.Zero) break;
            yield return CoroutineUtil.WaitForSecondsUnscaled((left.TotalSeconds % 1) + Late);
        }

        var over = _over;
        (_left, _over) = (null, null);
        over?.Invoke();
    }
}
