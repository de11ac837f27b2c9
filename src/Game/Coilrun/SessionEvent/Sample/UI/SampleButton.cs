/*
 * Shows the sample event as a lobby button whose caption is the time left, and passes clicks on to
 * the model. Callbacks given to Show pile up in one field until Hide or destruction calls them
 * through TellClosed.
 */
using Coilrun.Lobby;
using Coilrun.Util;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Sample.UI;

/// <summary>Leads from the lobby to the event, and tells how long it lasts.</summary>
public sealed class SampleButton : SampleButton_Base, IBaseUI
{
    private BaseSessionEventModel? _model;
    private Action? _closed;

    public SideButton Body { get; init; } = null!;

    public void Initialize(BaseSessionEventModel model) => _model = model;

    public void Deinitialize() => SceneObject.Destroy();

    public void Show(Action? closeCallback)
    {
        _closed += closeCallback;
        SceneObject.SetActive(true);
    }

    public void Hide()
    {
        SceneObject.SetActive(false);
        TellClosed();
    }

    /// <summary>
    /// It can be pressed only while the event can be joined or has been.
    /// </summary>
    public void OnStateChanged(EEventState state) => Body.Body.IsInteractable = state is EEventState.Joinable or EEventState.Joined;

    public void OnTimeChanged(EEventState state, TimeSpan remainingTime)
    {
        if (state is EEventState.Joinable or EEventState.Joined) Body.Caption.Value = TimeUtil.GetRemainTimeText(remainingTime);
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _model?.ClickButton();
    }

    /// <summary>
    /// Whoever waits is told even if the button goes without Hide. After Hide the field is empty,
    /// and nobody hears it twice.
    /// </summary>
    protected override void OnDestroyed() => TellClosed();

    private void TellClosed()
    {
        var closed = _closed;
        // Cleared first, so a callback that hides the button again doesn't call itself.
        _closed = null;
        closed?.Invoke();
    }
}
