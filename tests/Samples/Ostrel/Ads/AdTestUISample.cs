/*
 * Opens the ad test screen and sends it the event of its BTN_HideBanner button, which must exist.
 */
using Ostrel.Ads;

namespace Samples.Ostrel.Ads;

internal sealed class AdTestUISample() : Sample<AdTestUI>("AdTestUI")
{
    protected override void Fill(AdTestUI view) =>
        view.OnButtonEvent(view.SceneObject.GetAllInChildren<Engine.UI.Button>().First(button => button.Name == "BTN_HideBanner"));
}
