using Coilrun.Lobby;
using Coilrun.Util;
using Engine.UI;

namespace Coilrun.BoostItem;

/// <summary>The button at the side of the lobby that pays coins for a video.</summary>
public sealed class BoostButton_Coin : BoostButton_Coin_Base
{
    private Action? _onClick;

    /// <summary>What the lobby opens. Set by the template.</summary>
    public SideButton Side { get; init; } = null!;

    public void Init(Action onClick) => _onClick = onClick;

    public void RefreshRVCoin(string coin) => LBL_Desc.Value = coin;

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _onClick?.Invoke();
    }
}
