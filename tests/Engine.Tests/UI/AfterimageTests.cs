/*
 * Checks that an Afterimage goes on showing a destroyed box, fades it out within the given 0.2
 * seconds and lets presses through to the button behind.
 */
using Engine.UI;

namespace Engine.Tests.UI;

public class AfterimageTests
{
    [Fact]
    public void What_is_gone_fades_without_taking_presses()
    {
        using var host = TestHost.Start();
        int clicks = 0;
        var behind = host.Put<Button>(null, 300, 300);
        behind.Clicked += _ => clicks++;
        var page = host.Put<Box>(null, 300, 300);
        page.Fill = Color.Parse("#204060");
        var rest = host.Put<Afterimage>(null, 300, 300);
        host.Run(0.1);

        rest.Take(page.Place, 0.2f);
        page.SceneObject.Destroy();
        Assert.Equal(1, AlphaAfter(0), 0.05);
        Assert.InRange(AlphaAfter(0.1), 0.3, 0.9);
        host.Click(behind.Middle());
        Assert.Equal(1, clicks);
        Assert.Equal(0, AlphaAfter(0.1));

        double AlphaAfter(double seconds)
        {
            host.Run(seconds);
            host.Step(0);
            uint color = 0;
            // Stamps hold red in the lowest byte, so #204060 is looked for as 0x604020. If no such
            // stamp is left, the result is 0, as after a full fade.
            foreach (var stamp in host.DrawList.Overlay.Stamps.Items)
                if ((stamp.Color & 0xFFFFFF) == 0x604020) color = stamp.Color;
            return (color >> 24) / 255.0;
        }
    }
}
