/*
 * Shows the unlock of a frame, given time for its animation to settle.
 */
using Coilrun.Profile.UI;

namespace Samples.Coilrun.Profile;

internal sealed class FrameUnlockViewSample() : Sample<FrameUnlockView>("Profile/FrameUnlockView")
{
    public override double TimeToSettle => 0.8;

    /// <summary>
    /// Number 3 picks frame 15, modulo the frame count.
    /// </summary>
    protected override void Fill(FrameUnlockView view) => view.Show(view.Transform, SampleProfile.Of(3).FrameItem?.FrameSprite, static () => { });
}
