/*
 * Shows the profile button with look 2: skin 14 and frame 10, modulo their counts.
 */
using Coilrun.Profile.UI;

namespace Samples.Coilrun.Profile;

internal sealed class PlayerInfoButtonSample() : Sample<PlayerInfoButton>("Profile/PlayerInfoButton")
{
    protected override void Fill(PlayerInfoButton view) => view.Init(SampleProfile.Of(2), static () => { }, static () => true);
}
