using Ostrel.UIv2;

namespace Coilrun.Shop.UI;

/// <summary>Shows the skins of a pack. It has no template yet, so nobody sees it.</summary>
public sealed class SkinInfoGroupView : UIBase
{
    public void ShowPackageInfo(BaseIapPackage package)
    {
    }
}
