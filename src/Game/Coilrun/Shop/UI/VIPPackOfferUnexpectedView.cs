using Ostrel.UIv2;

namespace Coilrun.Shop.UI;

/// <summary>Offers the VIP pack to whoever comes home. It has no template yet, so nobody sees it.</summary>
public sealed class VIPPackOfferUnexpectedView : UIBase
{
    public void Show(BaseIapPackage package, Action onClickPurchase, Action hideCallback, Action openSkinInfo)
    {
    }

    public void Hide()
    {
    }
}
