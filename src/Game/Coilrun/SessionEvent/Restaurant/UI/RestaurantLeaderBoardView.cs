using Ostrel.UIv2;

namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>The ranking of the race. It has no template yet, so it never opens.</summary>
public sealed class RestaurantLeaderBoardView : UIBase
{
    public void Init(RestaurantLeaderBoardViewContext context) => _ = context;
}
