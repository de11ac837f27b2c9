using Coilrun.Util;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.Lobby;

/// <summary>Where the player stands before a match.</summary>
public sealed class LobbyView : LobbyView_Base
{
    private Action? _startGame;

    /// <param name="stage">The one that comes next.</param>
    /// <param name="theme">The text key of its arena.</param>
    public void Init(int stage, string? theme, Action startGame)
    {
        _startGame = startGame;
        TMP_Stage.Localize(LocaleKey.STAGE_NUMBER, stage);
        TMP_StageType.Locale = theme;
    }

    public override void OnButtonEvent(Button button)
    {
        if (button != BTN_Start || _startGame is not { } start) return;
        _startGame = null;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        start();
    }
}
