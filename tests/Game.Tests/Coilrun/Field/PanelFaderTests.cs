/*
 * Lays two panels of the same size on one place, puts a head in the middle and compares how far
 * the fader dims each.
 */
using Coilrun.Field;
using Engine;
using Engine.UI;

namespace Game.Tests.Coilrun.Field;

public class PanelFaderTests
{
    /// <summary>
    /// An ordinary head leaves the readable bar at 1, while a vital one dims it too, but only to
    /// 0.6 instead of 0.3.
    /// </summary>
    [Theory]
    [InlineData(false, 1, 0.3)]
    [InlineData(true, 0.6, 0.3)]
    public void What_he_has_to_read_gives_way_only_to_heads_that_he_has_to_see(bool isVital, float readable, float other)
    {
        using var host = TestHost.Start();
        var bar = Panel();
        var clock = Panel();
        var fader = new PanelFader(() => [new HeadInView(bar.ToScreen(bar.Rect.Center), isVital)]);
        fader.Add(bar, staysReadable: true);
        fader.Add(clock);

        // The alphas are compared exactly, so this one second must suffice to reach their final
        // values.
        fader.Update(1);
        Assert.Equal((readable, other), (bar.Get<CanvasGroup>()!.Alpha, clock.Get<CanvasGroup>()!.Alpha));

        static RectTransform Panel()
        {
            var place = new RectTransform { Width = 100, Height = 50 };
            new SceneObject("Panel", place: place).Add<Box>();
            return place;
        }
    }
}
