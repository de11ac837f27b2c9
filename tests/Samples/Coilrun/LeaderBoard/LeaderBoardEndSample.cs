/*
 * Opens the leaderboard view with the player at rank 3 before and after.
 */
using Coilrun.LeaderBoard;
using Coilrun.LeaderBoard.UI;

namespace Samples.Coilrun.LeaderBoard;

/// <summary>The day is over, and its prize waits.</summary>
internal sealed class LeaderBoardEndSample() : Sample<LeaderBoardView>("LeaderBoard/LeaderBoardView")
{
    /// <summary>
    /// The past due date replaces the one SampleLeague sets 17.5 hours ahead.
    /// </summary>
    protected override void Fill(LeaderBoardView view) =>
        view.Init(SampleLeague.Day(EEnterType.Auto_Entry, preRank: 3, newRank: 3) with { DueDate = new DateTime(2000, 1, 1) });
}
