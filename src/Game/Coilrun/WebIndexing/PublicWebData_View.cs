/*
 * Shows an information page that asks for no answer; opening and closing go straight to its frame.
 */
using Coilrun.Util;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.UI;

namespace Coilrun.WebIndexing;

/// <summary>Tells which pages others would look at.</summary>
public sealed class PublicWebData_View : PublicWebData_View_Base, IAutoPlayable
{
    public ScreenFrame Frame { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_Close;

    public void Show() => Frame.Show();

    public void Hide() => Frame.Close();

    /// <summary>
    /// The button isn't looked at, because each press closes the page.
    /// </summary>
    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        Hide();
    }
}
