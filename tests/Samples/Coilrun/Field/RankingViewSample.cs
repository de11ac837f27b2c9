using Coilrun.Field;

namespace Samples.Coilrun.Field;

internal sealed class RankingViewSample() : Sample<RankingView>("Field/UI/RankingView")
{
    public override double TimeToSettle => 3;

    protected override void Fill(RankingView view) =>
        view.Show(SampleRanking.Snakes, 3, hasPoster: true, static () => { });
}
