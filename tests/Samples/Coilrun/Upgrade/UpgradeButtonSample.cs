/*
 * Opens the Speed button with a long label and a large price, shown as affordable.
 */
using Coilrun.Upgrade;
using Ostrel.Statics;

namespace Samples.Coilrun.Upgrade;

internal sealed class UpgradeButtonSample() : Sample<UpgradeButton>("Upgrade/UpgradeButton")
{
    protected override void Fill(UpgradeButton view)
    {
        view.Init(EUpgradeType.Speed, static _ => { });
        view.Refresh("Lv +888", 888_000, affordable: true);
    }
}
