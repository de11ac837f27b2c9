/*
 * Shows the popup of the sample event inside a ScreenFrame, which does the opening and closing.
 * The close button and Hide take the same way through Frame.Close, and joining is left to the
 * model.
 */
using Coilrun.Util;
using Engine.UI;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Sample.UI;

/// <summary>Asks the player to take part. Afterwards it only tells how long the event lasts.</summary>
public sealed class SampleView : SampleView_Base, IBaseUI
{
    private BaseSessionEventModel? _model;

    public ScreenFrame Frame { get; init; } = null!;

    public void Initialize(BaseSessionEventModel model) => _model = model;

    public void Deinitialize() => SceneObject.Destroy();

    public void Show(Action? closeCallback)
    {
        // Added before the frame shows, so that no closing can be missed.
        Frame.Closed += closeCallback;
        Frame.Show();
    }

    public void Hide() => Frame.Close();

    /// <summary>
    /// The join button is there only while joining is possible, so it goes once the state moves on.
    /// </summary>
    public void OnStateChanged(EEventState state) => BTN_Join.SceneObject.SetActive(state == EEventState.Joinable);

    public void OnTimeChanged(EEventState state, TimeSpan remainingTime)
    {
        if (state is EEventState.Joinable or EEventState.Joined) TMP_LeftTime.Value = TimeUtil.GetRemainTimeText(remainingTime);
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Close) Hide();
        else if (button == BTN_Join) _model?.TryJoin();
    }
}
