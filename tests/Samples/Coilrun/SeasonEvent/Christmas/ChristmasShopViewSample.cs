/*
 * Shows the whole shop during the event, with the pass not yet purchased.
 */
using Coilrun.SeasonEvent.Christmas;
using Coilrun.Skin;
using Ostrel.Statics;

namespace Samples.Coilrun.SeasonEvent.Christmas;

internal sealed class ChristmasShopViewSample() : Sample<ChristmasShopView>("SeasonEvent/Christmas/ChristmasShopView")
{
    public override double TimeToSettle => 2;

    protected override void Fill(ChristmasShopView view)
    {
        const int Currency = 185;
        // Skins are loaded before the view is built from the shop rows.
        SkinManager.Instance.Init();
        // Only row 1 has a count; ids must be unique or ToDictionary throws.
        var counts = ChristmasShopData.DataList.ToDictionary(static row => row.id, static row => row.id == 1 ? 1 : 0);
        var end = new DateTime(2027, 1, 7);
        // The fixed clock stands 22.5 days into the 37.
        view.Init(new ChristmasShopViewContext(
            static (_, _) => { },
            static () => { },
            static _ => { },
            static () => { },
            counts,
            Currency,
            new ActiveTimer(end.AddDays(-37), end, () => end.AddDays(-14.5)),
            10));
        // Gets the same counts and currency as the context, so both agree.
        view.RefreshPanel(counts, Currency);
        view.RefreshPassButton(purchased: false, isLive: true);
    }
}
