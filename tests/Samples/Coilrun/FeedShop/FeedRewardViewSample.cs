using Coilrun.Feed;
using Coilrun.FeedShop;

namespace Samples.Coilrun.FeedShop;

internal sealed class FeedRewardViewSample() : Sample<FeedRewardView>("FeedShop/FeedRewardView")
{
    public override double TimeToSettle => 3;

    protected override void Fill(FeedRewardView view)
    {
        FeedManager.Instance.Init();
        view.Init(isShowEquip: true, 110, "FEED_NAME_CUPCAKE", null, static () => { });
    }
}
