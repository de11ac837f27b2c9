/*
 * Shows the help screen and passes each press to the matching delegate of its context. Init must
 * run before the first press, since the context is null until then. Closing goes through HideView,
 * by which SettingManager calls Hide.
 */
using Coilrun.Util;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.UI;

namespace Coilrun.Setting;

/// <summary>Where players write to the makers.</summary>
public sealed class SupportView : SupportView_Base, IAutoPlayable
{
    private SupportViewContext _context = null!; // since Init

    public ScreenFrame Frame { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_Close;

    public void Init(SupportViewContext context) => _context = context;

    public void Show() => Frame.Show();

    public void Hide() => Frame.Close();

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Close) _context.HideView();
        else if (button == BTN_ContactUs) _context.ClickContactUs();
        else if (button == BTN_Refund) _context.ClickRefund();
    }
}
