using Coilrun.Util;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.UI;

namespace Coilrun.WebIndexing;

/// <summary>Asks whether the player's device takes part. His answer closes it only once it is known to hold.</summary>
public abstract class ConsentView : ConsentView_Base, IAutoPlayable
{
    private Action? _agree;
    private Action? _disagree;

    public ScreenFrame Frame { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_Close;

    /// <param name="agree">He takes part.</param>
    /// <param name="disagree">He doesn't. Whoever only closes the view calls neither.</param>
    /// <param name="showPublicWebData">He wants to know what the pages are.</param>
    public void Init(Action agree, Action disagree, Action showPublicWebData)
    {
        (_agree, _disagree) = (agree, disagree);
        TMP_Info.Get<WebIndexingHyperLink>()!.PublicWebDataOnClickEvent += showPublicWebData;
    }

    /// <param name="closed">Called once, however the view goes.</param>
    public void Show(Action? closed)
    {
        Frame.Show();
        Frame.Closed += closed;
    }

    public void Hide() => Frame.Close();

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Agree) _agree?.Invoke();
        else if (button == BTN_Disagree) _disagree?.Invoke();
        else Hide();
    }
}
