using Coilrun.CurrencyHUD;
using Coilrun.Util;
using Engine.Overlay;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Ostrel.UI;

namespace Coilrun.Shop.UI;

/// <summary>Tells how many coins or gems the player lacks, and leads to the shop.</summary>
public sealed class CurrencyOfferView : CurrencyOfferView_Base, IAutoPlayable
{
    private Action? _onShop;

    /// <summary>Set by the template like what follows.</summary>
    public ScreenFrame Frame { get; init; } = null!;

    public Picture GoldIcon { get; init; } = null!;

    public Picture GemIcon { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_Close;

    /// <param name="currencyType">What he lacks.</param>
    /// <param name="neededAmount">How many.</param>
    /// <param name="onShop">He goes to the shop. The view is destroyed by whoever called.</param>
    /// <param name="onClose">He doesn't, and the view has gone.</param>
    public void Init(ECurrencyType currencyType, long neededAmount, Action onShop, Action? onClose)
    {
        _onShop = onShop;
        Frame.Closed += () =>
        {
            if (_onShop is not null) onClose?.Invoke();
        };
        bool isGem = currencyType == ECurrencyType.Gem;
        LBL_Title.Locale = isGem ? LocaleKey.CURRENCY_OFFER_GEM_TITLE : LocaleKey.CURRENCY_OFFER_GOLD_TITLE;
        LBL_Desc.Locale = isGem ? LocaleKey.CURRENCY_OFFER_GEM_DESC : LocaleKey.CURRENCY_OFFER_GOLD_DESC;
        IMG_Currency.Picture = isGem ? GemIcon : GoldIcon;
        LBL_Count.Value = $"<size=50>x</size>{CurrencyHUDManager.GetCurrencyUnit_SecondDigit(neededAmount)}";
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button != BTN_Shop)
        {
            Frame.Close();
            return;
        }

        var onShop = _onShop;
        _onShop = null;
        onShop?.Invoke();
    }
}
