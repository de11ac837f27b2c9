using Coilrun.Util;
using Engine.UI;
using Ostrel.AutoPlay;

namespace Coilrun.LeaderBoard.UI;

/// <summary>The ladder of grades, with the player on one of them.</summary>
public sealed class LeaderBoardGradeView : LeaderBoardGradeView_Base, IAutoPlayable
{
    private LeaderBoardGradeViewContext? _context;

    Button IAutoPlayable.NextButton => BTN_Continue;

    public void Init(LeaderBoardGradeViewContext context)
    {
        _context = context;
        TMP_Grade.Value = $"{(int)context.Grade + (context.IsPromote ? 1 : 0)}";
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _context?.Hide();
    }
}
