using Engine;
using Engine.UI;

namespace Coilrun.Util;

/// <summary>
/// As long as it is there, time runs faster for whoever presses where there is nothing to press: he has seen what is being celebrated.
/// All of it happens as ever, only sooner.
/// </summary>
public sealed class FastForward : Component
{
    private const double Speed = 3;
    private const double BetweenPresses = 0.3; // seconds, for a quick hand

    private bool _isPressed;
    private double _end;
    private double? _usualScale;

    protected override void Update()
    {
        var pointer = Host.Pointer;
        // A press from before, such as one that steers, means something else, and so does one on a button or a list.
        if (pointer.IsPressStart) _isPressed = pointer.Hovered is null or Control { IsUsable: false };
        if (_isPressed && pointer.IsDown) _end = Host.Clock.UnscaledTime + BetweenPresses;
        if (Host.Clock.UnscaledTime >= _end) SlowDown();
        else if (_usualScale is null) SpeedUp();
    }

    protected override void OnDisabled() => SlowDown();

    private void SpeedUp()
    {
        _usualScale = Host.Clock.TimeScale;
        Host.Clock.TimeScale *= Speed;
    }

    private void SlowDown()
    {
        if (_usualScale is not { } usual) return;
        _usualScale = null;
        Host.Clock.TimeScale = usual;
    }
}
