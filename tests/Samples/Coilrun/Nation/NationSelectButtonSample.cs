/*
 * Shows a nation button with its flag, in the checked state.
 */
using Coilrun.TeamMode;
using Engine.Overlay;

namespace Samples.Coilrun.Nation;

internal sealed class NationSelectButtonSample() : Sample<NationSelectButton>("Nation/NationSelectButton")
{
    protected override void Fill(NationSelectButton view)
    {
        // The flag comes from the content of the view's own host.
        view.Init(view.Host.Content.Get<Picture>("Icon/Nation/KR"), static () => { });
        view.Check(true);
    }
}
