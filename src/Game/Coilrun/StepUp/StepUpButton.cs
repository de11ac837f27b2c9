using Coilrun.Lobby;
using Coilrun.Util;
using Engine.UI;

namespace Coilrun.StepUp;

/// <summary>Leads from the lobby to the ladder of gifts.</summary>
public sealed class StepUpButton : StepUpButton_Base
{
    private Action? _show;

    public SideButton Body { get; init; } = null!;

    public void Init(Action show) => _show = show;

    /// <summary>A free gift waits.</summary>
    public void ShowRedDot(bool isShown) => Body.Dot.SceneObject.SetActive(isShown);

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _show?.Invoke();
    }
}
