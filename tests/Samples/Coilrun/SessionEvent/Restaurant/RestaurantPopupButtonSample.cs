/*
 * Shows the event button with 24:31 left and a fixed 12 from its last callback.
 */
using Coilrun.SessionEvent.Restaurant.UI;

namespace Samples.Coilrun.SessionEvent.Restaurant;

internal sealed class RestaurantPopupButtonSample() : Sample<RestaurantPopupButton>("SessionEvent/Restaurant/RestaurantPopupButton")
{
    protected override void Fill(RestaurantPopupButton view) => view.Init(static () => { }, static () => new TimeSpan(0, 24, 31), static () => 12);
}
