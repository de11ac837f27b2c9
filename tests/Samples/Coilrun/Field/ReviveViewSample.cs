/*
 * Fills the revive view with a killer, a player and both the VIP offer and the banner switched on.
 */
using Coilrun.Field;
using Coilrun.Skin;
using Ostrel.Statics;

namespace Samples.Coilrun.Field;

internal sealed class ReviveViewSample() : Sample<ReviveView>("Field/UI/ReviveView")
{
    public override double TimeToSettle => 3;

    protected override void Fill(ReviveView view)
    {
        SkinManager.Instance.Init();
        // Read after Init; the last skin goes to the killer and the first to the player, so they
        // differ from two skins up.
        var skins = SkinManager.Instance.GetAllSkinItems();
        view.Init(new ReviveContext
        {
            KillerName = "Wilhelmina",
            Killer = skins[^1],
            Player = skins[0],
            Type = EReviveType.RV,
            HasVipOffer = true,
            HasBanner = true,
            OnClickRevive = static () => { },
            OnClickNoThanks = static () => { },
            OnClickBuyVip = static () => { },
        });
    }
}
