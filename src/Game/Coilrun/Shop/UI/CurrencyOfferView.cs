using Ostrel.Statics;
using Ostrel.UIv2;

namespace Coilrun.Shop.UI;

/// <summary>Tells how many coins or gems the player lacks, and leads to the shop. It has no template yet, so nobody sees it.</summary>
public sealed class CurrencyOfferView : UIBase
{
    /// <param name="currencyType">What he lacks.</param>
    /// <param name="neededAmount">How many.</param>
    /// <param name="onShop">He goes to the shop. The view is destroyed by whoever called.</param>
    /// <param name="onClose">He doesn't, and the view has gone.</param>
    public void Init(ECurrencyType currencyType, long neededAmount, Action onShop, Action? onClose)
    {
    }
}
