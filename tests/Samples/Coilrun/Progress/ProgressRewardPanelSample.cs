/*
 * Shows the reward panel with a coin icon after it has absorbed a large amount.
 */
using Coilrun.Progress;
using Engine;
using Engine.Overlay;

namespace Samples.Coilrun.Progress;

internal sealed class ProgressRewardPanelSample() : Sample<ProgressRewardPanel>("Progress/ProgressRewardPanel")
{
    /// <summary>
    /// Leaves time for the amount to be absorbed.
    /// </summary>
    public override double TimeToSettle => 3;

    protected override void Fill(ProgressRewardPanel view)
    {
        view.Init(Host.Current.Content.Get<Picture>("Icon/Reward/ICN_Coin_Fixed"));
        view.Absorb(null, 987_600);
    }
}
