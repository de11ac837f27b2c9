/*
 * Opens the leaderboard view for a score review in which the player climbs from rank 14 to 3.
 */
using Coilrun.LeaderBoard;
using Coilrun.LeaderBoard.UI;

namespace Samples.Coilrun.LeaderBoard;

internal sealed class LeaderBoardViewSample() : Sample<LeaderBoardView>("LeaderBoard/LeaderBoardView")
{
    public override double TimeToSettle => 5;

    protected override void Fill(LeaderBoardView view) => view.Init(SampleLeague.Day(EEnterType.Score_Review, preRank: 14, newRank: 3));
}
