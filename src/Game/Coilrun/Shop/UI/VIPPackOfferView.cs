using Ostrel.UIv2;

namespace Coilrun.Shop.UI;

/// <summary>Sells the VIP pack. It has no template yet, so nobody sees it.</summary>
public sealed class VIPPackOfferView : UIBase
{
    public void Show(BaseIapPackage package, VipOfferContext context)
    {
    }

    public void Hide()
    {
    }
}
