/*
 * Shows the revive offer with the banner and every callback filled in, though none does anything.
 */
using Coilrun.SessionEvent.Restaurant.UI;

namespace Samples.Coilrun.SessionEvent.Restaurant;

internal sealed class RestaurantReviveViewSample() : Sample<RestaurantReviveView>("SessionEvent/Restaurant/RestaurantReviveView")
{
    public override double TimeToSettle => 3;

    /// <summary>
    /// The player has no VIP revive but gets the VIP offer, so the view takes the case of a player
    /// without VIP.
    /// </summary>
    protected override void Fill(RestaurantReviveView view) => view.Init(new RestaurantReviveContext
    {
        Multiplier = SampleRace.Multiplier(2),
        Price = 12,
        IsVipRevive = false,
        HasVipOffer = true,
        HasBanner = true,
        OnClickGem = static () => { },
        OnClickVideo = static () => { },
        OnClickVipRevive = static () => { },
        OnClickNoThanks = static () => { },
        OnClickBuyVip = static () => { },
    });
}
