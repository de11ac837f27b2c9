/*
 * Shows the shop button early in the event.
 */
using Coilrun.SeasonEvent.Christmas;
using Ostrel.Statics;

namespace Samples.Coilrun.SeasonEvent.Christmas;

internal sealed class ChristmasShopButtonSample() : Sample<ChristmasShopButton>("SeasonEvent/Christmas/ChristmasShopButton")
{
    protected override void Fill(ChristmasShopButton view)
    {
        var end = new DateTime(2027, 1, 7);
        // The span is 37 days and the clock stands 36.5 days before its end, so half a day has
        // passed on every run.
        view.Init(
            new ActiveTimer(end.AddDays(-37), end, () => end.AddDays(-36.5)), true, static () => true, static () => { }, static () => { });
    }
}
