using System.Globalization;
using Coilrun.UserData;
using Coilrun.Util;
using Engine.UI;
using Ostrel.Localize;
using Ostrel.Statics;

namespace Coilrun.Lobby;

/// <summary>Where the player stands before a match.</summary>
public sealed class LobbyView : LobbyView_Base
{
    private Action? _startGame;

    public void Init(Action startGame)
    {
        _startGame = startGame;
        ShowStage();
        FontManager.RegisteListener(ShowStage);
        if (StageThemeData.GetData(UserDataManager.Stage.StageNumber) is { } theme) TMP_StageType.Locale = TextKeyOf(theme);
    }

    public override void OnButtonEvent(Button button)
    {
        if (button != BTN_Start || _startGame is not { } start) return;
        _startGame = null;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        start();
    }

    protected override void OnDestroyed() => FontManager.UnregisteListener(ShowStage);

    private static string TextKeyOf(StageThemeData theme) =>
        $"STAGE_TYPE_{theme.StageType.ToString().Replace("_", "").ToUpperInvariant()}";

    private void ShowStage() =>
        TMP_Stage.Value = $"{LocaleKey.STAGE.Locale()} {UserDataManager.Stage.StageNumber.ToString(CultureInfo.InvariantCulture)}";
}
