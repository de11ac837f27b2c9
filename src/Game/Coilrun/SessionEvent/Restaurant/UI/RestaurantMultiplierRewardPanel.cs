using Ostrel.UIv2;

namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>Shows on the reward screen what the match did to the multiplier. It has no template yet, so it never shows.</summary>
public sealed class RestaurantMultiplierRewardPanel : UIBase
{
    public void SetView(RestaurantMultiplierContext context) => _ = context;
}
