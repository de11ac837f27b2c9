using Coilrun.Util;
using Engine.UI;
using Ostrel.AutoPlay;

namespace Coilrun.Shop.UI;

/// <summary>Says that ads will come from now on, and how to be rid of them.</summary>
public sealed class ISNoticeView : ISNoticeView_Base, IAutoPlayable
{
    private Action? _noThanks;
    private Action? _showShop;

    Button IAutoPlayable.NextButton => BTN_WithAD;

    /// <summary>One of the two is called, once, and the view goes.</summary>
    public void Init(Action noThanks, Action showShop) => (_noThanks, _showShop) = (noThanks, showShop);

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        var chosen = button == BTN_Shop ? _showShop : _noThanks;
        (_noThanks, _showShop) = (null, null);
        chosen?.Invoke();
        TemporaryViewHelper.FadeAway(this);
    }
}
