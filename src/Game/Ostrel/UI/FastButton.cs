using System.Numerics;
using Engine.UI;

namespace Ostrel.UI;

/// <summary>A button that answers at the press itself, and not again right after.</summary>
public sealed class FastButton : Button
{
    private const double Pause = 0.5; // seconds

    private double _sec;

    protected override void OnPressed(Vector2 screen)
    {
        base.OnPressed(screen);
        double now = Host.Clock.RealTime;
        if (now - _sec < Pause) return;
        _sec = now;
        Click();
    }

    protected override void OnReleased(bool isClick) => base.OnReleased(false);
}
