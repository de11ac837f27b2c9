using Ostrel.UIv2;

namespace Coilrun.Shop.UI;

/// <summary>Says that ads will come from now on, and how to be rid of them. It has no template yet, so nobody sees it.</summary>
public sealed class ISNoticeView : UIBase
{
    /// <summary>One of the two is called, once, and the view goes.</summary>
    public void Init(Action noThanks, Action showShop)
    {
    }
}
