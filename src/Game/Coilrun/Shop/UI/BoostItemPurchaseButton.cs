/*
 * Writes a boost pack's gem price on its button and hands each press to the callback from Init;
 * ItemPackView sets it up and switches its highlight.
 */
using System.Globalization;
using Coilrun.Util;
using Engine.UI;

namespace Coilrun.Shop.UI;

/// <summary>The price of boosts in gems, which sells them when it is pressed.</summary>
public sealed class BoostItemPurchaseButton : BoostItemPurchaseButton_Base
{
    private Action? _onClickPurchase;

    public void Init(BaseIgpPackage package, Action onClickPurchase)
    {
        _onClickPurchase = onClickPurchase;
        // The invariant culture keeps the number's form the same whatever the device's language.
        LBL_Price.Value = package.PriceGem.ToString(CultureInfo.InvariantCulture);
    }

    public void ShowFX() => GO_HightLight.SetActive(true);

    public void HideFX() => GO_HightLight.SetActive(false);

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _onClickPurchase?.Invoke();
    }
}
