/*
 * Opens the question at a press, not as the shop's popup, so that popup's count is neither checked
 * nor raised.
 */
using Coilrun.Util;
using Engine.UI;

namespace Coilrun.WebIndexing;

/// <summary>Leads from the lobby to the question.</summary>
public sealed class WebIndexingButton : WebIndexingButton_Base
{
    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        WebIndexingManager.Instance.Show(isOpenFromShop: false, null);
    }
}
