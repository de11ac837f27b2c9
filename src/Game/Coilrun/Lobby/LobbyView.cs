using System.Globalization;
using Coilrun.UserData;
using Coilrun.Util;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.Lobby;

/// <summary>Where the player stands before a match.</summary>
public sealed class LobbyView : LobbyView_Base
{
    private Action? _startGame;

    public void Init(Action startGame)
    {
        _startGame = startGame;
        int stage = UserDataManager.Stage.StageNumber;
        TMP_Stage.Value = $"{LocaleKey.STAGE.Locale()} {stage.ToString(CultureInfo.InvariantCulture)}";
        if (StageThemeData.GetData(stage) is { } theme) TMP_StageType.Value = TextKeyOf(theme).Locale();
    }

    public override void OnButtonEvent(Button button)
    {
        if (button != BTN_Start || _startGame is not { } start) return;
        _startGame = null;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        start();
    }

    private static string TextKeyOf(StageThemeData theme) =>
        $"STAGE_TYPE_{theme.StageType.ToString().Replace("_", "").ToUpperInvariant()}";
}
