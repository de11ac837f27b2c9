using Coilrun.CurrencyHUD;
using Coilrun.Util;
using Engine.UI;

namespace Coilrun.Social;

/// <summary>Leads from the lobby to the channels, and goes when nothing is left to earn there.</summary>
public sealed class SocialButton : SocialButton_Base
{
    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        SocialManager.Instance.Show(isAll =>
        {
            if (isAll && !IsDestroyed) SceneObject.SetActive(false);
        });
    }

    protected override void OnEnabled() =>
        LBL_Desc.Value = CurrencyHUDManager.GetCurrencyUnit_SecondDigit(SocialManager.REWARD_AMOUNT_ALL);
}
