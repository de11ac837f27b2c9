using Ostrel.UIv2;

namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>The race's own offer to live on. It has no template yet, so it never opens.</summary>
public sealed class RestaurantReviveView : UIBase
{
    public void Init(RestaurantReviveContext context) => _ = context;

    /// <summary>The player is back from the shop.</summary>
    public void Refresh(bool isVipRevive, bool hasVipOffer) => _ = (isVipRevive, hasVipOffer);
}
