using Coilrun.Util;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Core;

namespace Coilrun.LeaderBoard.UI;

/// <summary>The ranking of the day.</summary>
public sealed class LeaderBoardView : LeaderBoardView_Base, IAutoPlayable
{
    private LeaderBoardViewContext? _context;

    Button IAutoPlayable.NextButton => BTN_CloseDay.IsActiveAndEnabled ? BTN_CloseDay : BTN_Continue;

    public void Init(LeaderBoardViewContext context)
    {
        _context = context;
        context.Result?.Hide();
        TMP_Rank.Value = $"{context.PreRank} → {context.NewRank}";
        bool isOver = context.EnterType != EEnterType.Score_Review && context.DueDate <= User.LocalNow;
        BTN_CloseDay.SceneObject.SetActive(isOver);
        BTN_Continue.SceneObject.SetActive(!isOver);
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_CloseDay) _context?.CloseDay();
        else _context?.Hide();
    }
}
