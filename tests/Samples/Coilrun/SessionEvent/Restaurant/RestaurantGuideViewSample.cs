/*
 * Shows the event's guide with the same multiplier ladder that the other race samples use.
 */
using Coilrun.SessionEvent.Restaurant.UI;

namespace Samples.Coilrun.SessionEvent.Restaurant;

internal sealed class RestaurantGuideViewSample() : Sample<RestaurantGuideView>("SessionEvent/Restaurant/RestaurantGuideView")
{
    public override double TimeToSettle => 3;

    protected override void Fill(RestaurantGuideView view) => view.Init(static () => { }, SampleRace.Ladder);
}
