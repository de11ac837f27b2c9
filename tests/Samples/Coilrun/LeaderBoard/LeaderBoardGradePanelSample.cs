/*
 * Fills one grade panel with platinum, at index 3 of the grades, and then switches it to the Next
 * state.
 */
using Coilrun.LeaderBoard.UI;

namespace Samples.Coilrun.LeaderBoard;

internal sealed class LeaderBoardGradePanelSample() : Sample<LeaderBoardGradePanel>("LeaderBoard/LeaderBoardGradePanel")
{
    protected override void Fill(LeaderBoardGradePanel view)
    {
        view.Init(SampleLeague.Grades[3], static _ => { });
        view.ChangeState(EGradePanelState.Next);
    }
}
