using Coilrun.Field;
using Samples.Coilrun.Profile;

namespace Samples.Coilrun.Field;

internal sealed class RankingViewSample() : Sample<RankingView>("Field/UI/RankingView")
{
    public override double TimeToSettle => 3;

    protected override void Fill(RankingView view) =>
        view.Show(
        [.. SampleRanking.Snakes.Select(static (snake, i) => snake with { Profile = SampleProfile.Of(i) })], 3, hasPoster: true, static () => { });
}
