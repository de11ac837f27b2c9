/*
 * Fills the leaderboard button as not running, with a time 22.8 hours ahead, counted from when it
 * is filled.
 */
using Coilrun.LeaderBoard.UI;
using Ostrel.Core;

namespace Samples.Coilrun.LeaderBoard;

internal sealed class LeaderBoardButtonSample() : Sample<LeaderBoardButton>("LeaderBoard/LeaderBoardButton")
{
    protected override void Fill(LeaderBoardButton view)
    {
        view.Init(static () => { }, static () => true);
        view.Refresh(isRunning: false, User.LocalNow.AddHours(22.8), static () => { });
    }
}
