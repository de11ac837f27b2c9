/*
 * Opens the talent view on the shared context, with a picture from its host's content, then
 * refreshes and scrolls it.
 */
using Coilrun.Talent;

namespace Samples.Coilrun.Talent;

internal sealed class TalentViewSample() : Sample<TalentView>("Talent/TalentView")
{
    protected override void Fill(TalentView view)
    {
        view.Init(TalentSamples.Context);
        view.Show(view.Host.Content.Get<Engine.Overlay.Picture>("Models/Skins/Lemon"));
        view.Refresh(8, 4);
        view.FixedScrollToCenter(3);
    }
}
