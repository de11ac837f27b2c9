/*
 * Shows the profile page with the first 60 skins as choices.
 */
using Coilrun.Profile.UI;

namespace Samples.Coilrun.Profile;

internal sealed class PlayerInfoViewSample() : Sample<PlayerInfoView>("Profile/PlayerInfoView")
{
    protected override void Fill(PlayerInfoView view) => view.Init(SampleProfile.Page(60), null);
}
