/*
 * Shows the ranking view with the sample snakes and the player at rank 3.
 */
using Coilrun.Field;
using Samples.Coilrun.Profile;

namespace Samples.Coilrun.Field;

internal sealed class RankingViewSample() : Sample<RankingView>("Field/UI/RankingView")
{
    public override double TimeToSettle => 3;

    /// <summary>
    /// Each snake is copied with a profile chosen by its index, so the shared list stays unchanged.
    /// </summary>
    protected override void Fill(RankingView view) =>
        view.Show(new RankingViewContext
        {
            Ranking = [.. SampleRanking.Snakes.Select(static (snake, i) => snake with { Profile = SampleProfile.Of(i) })],
            PlayerRank = 3,
            Score = 21,
            HasPoster = true,
            Close = static () => { },
        });
}
