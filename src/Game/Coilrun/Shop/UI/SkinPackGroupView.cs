/*
 * Chooses the page for each product of the skin section by its view path, with null for a product
 * that has no page here. The VIP page also gets a callback, which VIPPackView calls once its
 * status is Purchased, after hiding itself, so that its page goes too.
 */
using Ostrel.Statics;

namespace Coilrun.Shop.UI;

/// <summary>The packs with skins, and the membership until the player has it.</summary>
public sealed class SkinPackGroupView : PagedPackGroupView
{
    private const string VIP_PACK_VIEW_PATH = "Shop/Package/VIPPackView";
    private const string SNACK_ALLINONE_PACK_VIEW_PATH = "Shop/Package/SnackAllInOnePackView";
    private const string HUNTER_PACK_VIEW_PATH = "Shop/Package/SnakeHunterPackView";

    protected override string? PathOf(EProductName product) => product switch
    {
        EProductName.allinone_snack => SNACK_ALLINONE_PACK_VIEW_PATH,
        EProductName.MonthlyVipPack => VIP_PACK_VIEW_PATH,
        EProductName.hunterpack => HUNTER_PACK_VIEW_PATH,
        _ => null,
    };

    protected override void OnCreated(IShopPackView view)
    {
        base.OnCreated(view);
        if (view is VIPPackView vip) vip.SetOnPurchaseCompleted(() => RemovePage(vip));
    }
}
