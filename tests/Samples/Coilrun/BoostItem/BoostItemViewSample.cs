/*
 * Shows the boost item view with three boosts, one of them selected; counts and selection are set
 * after Init and before Show.
 */
using Coilrun.BoostItem;
using Ostrel.Statics;

namespace Samples.Coilrun.BoostItem;

internal sealed class BoostItemViewSample() : Sample<BoostItemView>("BoostItem/BoostItemView")
{
    /// <summary>
    /// BoostItemButtonSample takes its buff from here too, so the entry for Level must stay.
    /// </summary>
    internal static readonly IReadOnlyDictionary<EBoostType, BoostItemBuff> Buffs = new Dictionary<EBoostType, BoostItemBuff>
    {
        [EBoostType.Level] = new() { value = 30 },
        [EBoostType.Speed] = new() { duration = 20 },
        [EBoostType.Magnet] = new() { duration = 20 },
    };

    protected override void Fill(BoostItemView view)
    {
        view.Init(new BoostItemViewContext([EBoostType.Level, EBoostType.Speed, EBoostType.Magnet], Buffs, static _ => { }, static _ => { }));
        // Magnet has no entry here, so the view also gets a boost without a count.
        view.RefreshCount(new Dictionary<EBoostType, int> { [EBoostType.Level] = 301, [EBoostType.Speed] = 1 });
        view.RefreshSelect(new HashSet<EBoostType> { EBoostType.Speed });
        view.Show(static _ => { });
    }
}
