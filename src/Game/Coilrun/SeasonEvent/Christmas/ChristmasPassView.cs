/*
 * Shows what the pass gives and costs, and passes clicks on to the callbacks of its context. Init
 * fills in the texts and lets the sleigh ride in; RefreshButton then sets the button and its
 * decoration by whether the pass is owned or still sold. It belongs after Init, which writes the
 * price that RefreshButton may replace.
 */
using System.Globalization;
using Coilrun.Popup;
using Coilrun.Util;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;

namespace Coilrun.SeasonEvent.Christmas;

/// <summary>Offers the pass of the winter.</summary>
public sealed class ChristmasPassView : ChristmasPassView_Base, IClosable, IAutoPlayable
{
    private const float RideTime = 0.6f; // seconds
    private const float RideFrom = 720;

    private ChristmasPassContext? _context;

    Button IAutoPlayable.NextButton => BTN_Close;

    void IClosable.Close() => _context?.Hide();

    public void Init(ChristmasPassContext context)
    {
        _context = context;
        TMP_Cost.Value = context.Cost;
        TMP_Baubles.Value = $"+{context.Baubles}";
        TMP_CollectMult.Value = $"×{context.CollectMult}";
        // The rate is a factor, of which only the surplus is shown: 1.5 gives (1.5 - 1) * 100, so
        // "+50%".
        TMP_ItemRate.Value = string.Create(CultureInfo.InvariantCulture, $"+{(context.ItemRate - 1) * 100:0}%");
        // The template's own place is read before the sleigh is moved off by RideFrom, since the
        // tween has to end there.
        float place = RTF_Sleigh.AnchoredPosition.X;
        RTF_Sleigh.AnchoredPosition = RTF_Sleigh.AnchoredPosition with { X = place + RideFrom };
        RTF_Sleigh.AnchorXTo(place, RideTime).Ease(EEase.OutBack);
    }

    public void RefreshButton(bool purchased, bool isLive)
    {
        bool isOnSale = isLive && !purchased;
        BTN_TryPurchase.IsInteractable = isOnSale;
        GO_Deco.SetActive(isOnSale);
        GO_FX.SetActive(isOnSale);
        GO_Check.SetActive(purchased);
        // Owning it goes before the end of the sale. While it is on sale neither branch runs, and
        // the price from Init stays.
        if (purchased) TMP_Cost.Locale = LocaleKey.PURCHASED;
        else if (!isLive) TMP_Cost.Locale = LocaleKey.CHRISTMAS_PASS_OFF;
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        // Hide goes along as the callback, so the view closes once the pass is bought.
        if (button == BTN_Close) _context?.Hide();
        else if (button == BTN_TryPurchase) _context?.OnClickPurchase(_context.Hide);
    }
}
