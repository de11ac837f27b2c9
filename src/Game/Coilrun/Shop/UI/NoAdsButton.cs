/*
 * Answers each press with feedback and then runs the callback that Init stored; until Init is
 * called, a press gives the feedback alone.
 */
using Coilrun.Lobby;
using Coilrun.Util;
using Engine.UI;

namespace Coilrun.Shop.UI;

/// <summary>Leads from the lobby to what ends the ads.</summary>
public sealed class NoAdsButton : NoAdsButton_Base
{
    private Action? _onClick;

    public SideButton Body { get; init; } = null!;

    public void Init(Action onClick) => _onClick = onClick;

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _onClick?.Invoke();
    }
}
