using Coilrun.Util;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.SeasonEvent.Christmas;

/// <summary>Offers the pass of the winter on another screen, to whoever doesn't own it.</summary>
public sealed class ChristmasMiniPassView : ChristmasMiniPassView_Base
{
    private Action? _show;

    /// <param name="collectMult">What each bauble is worth with it.</param>
    /// <param name="price">As the store writes it.</param>
    /// <param name="show">Opens the pass.</param>
    public void Init(int collectMult, string price, Action show)
    {
        _show = show;
        TMP_Message.Value = $"×{collectMult}";
        TMP_Price.Value = price;
        this.SpringUp();
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _show?.Invoke();
    }
}
