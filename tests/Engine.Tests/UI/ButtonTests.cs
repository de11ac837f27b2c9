/*
 * Checks that a Button blends between its two surfaces when it is switched on in view, but shows
 * the right one at once when it first appears or comes back.
 */
using Engine.Content;
using Engine.UI;

namespace Engine.Tests.UI;

public class ButtonTests
{
    private static readonly ButtonStyle Style = new()
    {
        Surface = new SurfaceStyle { Paint = new Paint { Face = Color.White } },
        Off = new SurfaceStyle { Paint = new Paint { Face = Color.Black } },
        Text = new TextStyle(),
        OffText = new TextStyle(),
    };

    [Fact]
    public void It_turns_pale_before_ones_eyes_but_appears_as_it_is()
    {
        using var host = TestHost.Start();
        var button = host.Put<Button>(null, 200, 100);
        (button.Style, button.IsInteractable) = (Style, false);
        Assert.Equal(0, LightAfter(0.02));

        button.IsInteractable = true;
        Assert.InRange(LightAfter(0.02), 0.05, 0.3);
        Assert.Equal(1, LightAfter(0.2));

        // Switched off while hidden, it must not blend on its return.
        button.SceneObject.SetActive(false);
        button.IsInteractable = false;
        button.SceneObject.SetActive(true);
        Assert.Equal(0, LightAfter(0.02));

        double LightAfter(double seconds)
        {
            host.Run(seconds);
            // The lowest byte of the last stamp tells the faces apart: white gives 1, black 0.
            return (host.DrawList.Overlay.Stamps.Items[^1].Color & 0xFF) / 255.0;
        }
    }
}
