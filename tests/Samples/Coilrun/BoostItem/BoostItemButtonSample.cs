/*
 * Shows the button for the level boost with the buff that BoostItemViewSample holds, so that both
 * samples show the same value.
 */
using Coilrun.BoostItem;
using Ostrel.Statics;

namespace Samples.Coilrun.BoostItem;

internal sealed class BoostItemButtonSample() : Sample<BoostItemButton>("BoostItem/BoostItemButton")
{
    protected override void Fill(BoostItemButton view)
    {
        view.Init(EBoostType.Level, BoostItemViewSample.Buffs[EBoostType.Level], static () => { }, static () => { });
        view.RefreshCount(3);
    }
}
