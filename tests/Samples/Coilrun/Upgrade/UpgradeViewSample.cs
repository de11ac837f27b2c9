/*
 * Opens the upgrade view with three buttons and a guide on Speed.
 */
using Coilrun.Upgrade;
using Ostrel.Statics;

namespace Samples.Coilrun.Upgrade;

internal sealed class UpgradeViewSample() : Sample<UpgradeView>("Upgrade/UpgradeView")
{
    protected override void Fill(UpgradeView view)
    {
        // Both callbacks scale with the enum's value: 2 gives "Lv +26" and 8,600.
        view.Init(
            [EUpgradeType.Level, EUpgradeType.Speed, EUpgradeType.Item],
            new UpgradeViewContext(static _ => { }, static type => $"Lv +{13 * (int)type}", static type => 4_300 * (long)type));
        view.RefreshButton(10_000);
        view.ShowGuide(EUpgradeType.Speed);
    }
}
