using Engine;
using Engine.UI;

namespace Coilrun.Util;

/// <summary>
/// As long as it is there, time runs faster for whoever presses where there is nothing to press: he has seen what is being celebrated.
/// All of it happens as ever, only sooner, and no faster where several of them see the same press.
/// </summary>
public sealed class FastForward : Component
{
    private const double Speed = 3;
    private const double BetweenPresses = 0.3; // seconds, for a quick hand

    private bool _isPressed;
    private double _end;
    private bool _isFast;

    protected override void Update()
    {
        var pointer = Host.Pointer;
        // A press from before, such as one that steers, means something else, and so does one on a button or a list.
        if (pointer.IsPressStart) _isPressed = pointer.Hovered is null or Control { IsUsable: false };
        if (_isPressed && pointer.IsDown) _end = Host.Clock.UnscaledTime + BetweenPresses;
        if (Host.Clock.UnscaledTime >= _end) SlowDown();
        else if (!_isFast) SpeedUp();
    }

    protected override void OnDisabled() => SlowDown();

    private void SpeedUp()
    {
        _isFast = true;
        var rush = Host.Get<Rush>();
        if (rush.Count++ > 0) return;
        rush.UsualScale = Host.Clock.TimeScale;
        Host.Clock.TimeScale *= Speed;
    }

    private void SlowDown()
    {
        if (!_isFast) return;
        _isFast = false;
        var rush = Host.Get<Rush>();
        if (--rush.Count == 0) Host.Clock.TimeScale = rush.UsualScale;
    }

    private sealed class Rush
    {
        /// <summary>How many of them make time run.</summary>
        public int Count { get; set; }

        public double UsualScale { get; set; }
    }
}
