/*
 * Opens the leaderboard view as for a changed day, with the promotion flag set.
 */
using Coilrun.LeaderBoard;
using Coilrun.LeaderBoard.UI;

namespace Samples.Coilrun.LeaderBoard;

/// <summary>A new day in a higher grade.</summary>
internal sealed class LeaderBoardNewDaySample() : Sample<LeaderBoardView>("LeaderBoard/LeaderBoardView")
{
    public override double TimeToSettle => 4.5;

    /// <summary>
    /// Rank 31 puts the player last, behind all thirty rivals.
    /// </summary>
    protected override void Fill(LeaderBoardView view) =>
        view.Init(SampleLeague.Day(EEnterType.Refresh_Day, preRank: 31, newRank: 31) with { IsPromoted = true });
}
