using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.Util;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>Another life, for gems or a video, before the player loses his multiplier.</summary>
public sealed class RestaurantReviveView : RestaurantReviveView_Base, IAutoPlayable
{
    private const float BeforeNoThanks = 2.5f; // seconds
    private const float UpOverBanner = 100;
    private const float UpOverTip = 76;

    private RestaurantReviveContext? _context;

    /// <summary>Set by the template like what follows.</summary>
    public RestaurantMultiplierRevivePanel MultiplierPanel { get; init; } = null!;

    public PriceButton GemPrice { get; init; } = null!;

    /// <summary>Sweeps over the button of a life that costs nothing.</summary>
    public UIHighlighter VipHighlighter { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_NoThanks;

    void IAutoPlayable.AutoPlay(Action doneCallback) => AutoPlayUtils.PressLater(BTN_NoThanks, seconds: 1, doneCallback);

    public void Init(RestaurantReviveContext context)
    {
        _context = context;
        MultiplierPanel.Init(context.Multiplier);
        GemPrice.Show(ECurrencyType.Gem, CurrencyHUDManager.GetCurrencyUnit(context.Price, useNumberSymbol: false));
        if (context.HasBanner) RTF_VIPTIP.AnchoredPosition += new Vector2(0, UpOverBanner);
        BTN_NoThanks.SceneObject.SetActive(false);
        Tween.After(BeforeNoThanks, () => BTN_NoThanks.SpringUp(), realTime: true).TiedTo(this);
        Refresh(context.IsVipRevive, context.HasVipOffer);
    }

    /// <summary>The player is back from the shop.</summary>
    public void Refresh(bool isVipRevive, bool hasVipOffer)
    {
        BTN_Revive_AD.SceneObject.SetActive(!isVipRevive);
        BTN_Revive_Currency.SceneObject.SetActive(!isVipRevive);
        BTN_MonthlyVIPFreeRevive.SceneObject.SetActive(isVipRevive);
        RTF_VIPTIP.SceneObject.SetActive(hasVipOffer);
        RTF_Answers.AnchoredPosition = new Vector2(0, hasVipOffer && _context is { HasBanner: true } ? UpOverTip : 0);
        if (isVipRevive) VipHighlighter.Do_Highlight(loop: true);
    }

    public override void OnButtonEvent(Button button)
    {
        if (_context is not { } context) return;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        // He may lack the gems, or come back from the shop.
        if (button == BTN_Revive_Currency) context.OnClickGem();
        else if (button == BTN_BuyVIPPack) context.OnClickBuyVip();
        else Answer(button == BTN_Revive_AD ? context.OnClickVideo : button == BTN_NoThanks ? context.OnClickNoThanks : context.OnClickVipRevive);
    }

    // Only the first answer counts.
    private void Answer(Action answer)
    {
        _context = null;
        MultiplierPanel.Release();
        answer();
    }
}
