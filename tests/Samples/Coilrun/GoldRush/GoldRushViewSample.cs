using Coilrun.GoldRush;

namespace Samples.Coilrun.GoldRush;

internal sealed class GoldRushViewSample() : Sample<GoldRushView>("GoldRush/GoldRushView")
{
    // Between its way in and its way out.
    public override double TimeToSettle => 0.8;

    protected override void Fill(GoldRushView view) => view.Init(null);
}
