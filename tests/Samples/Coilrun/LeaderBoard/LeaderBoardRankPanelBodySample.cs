/*
 * Refreshes one rank row as the player's own, with a name of twelve wide letters, a best score
 * above the present one and null for the rewards.
 */
using Coilrun.LeaderBoard.UI;
using Samples.Coilrun.Profile;

namespace Samples.Coilrun.LeaderBoard;

internal sealed class LeaderBoardRankPanelBodySample() : Sample<LeaderBoardRankPanelBody>("LeaderBoard/LeaderBoardRankPanelBody")
{
    protected override void Fill(LeaderBoardRankPanelBody view) => view.Refresh(new LeaderBoardRankFace
    {
        RankerType = ERankerPanelType.Player,
        Rank = 28,
        Name = "WWWWWWWWWWWW",
        Profile = SampleProfile.Of(3),
        Score = 1234,
        BestScore = 2345,
        Rewards = null,
        ShowInfo = static _ => { },
    });
}
