/*
 * Shows the multiplier panel at step 2, which is the third entry of the ladder, a multiplier of 2.
 */
using Coilrun.SessionEvent.Restaurant.UI;

namespace Samples.Coilrun.SessionEvent.Restaurant;

internal sealed class RestaurantMultiplierRewardPanelSample() : Sample<RestaurantMultiplierRewardPanel>("SessionEvent/Restaurant/RestaurantMultiplierRewardPanel")
{
    public override double TimeToSettle => 3;

    protected override void Fill(RestaurantMultiplierRewardPanel view) => view.SetView(SampleRace.Multiplier(2));
}
