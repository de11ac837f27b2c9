/*
 * Shows the reward view for the dearest feed of the shop table, with the choice to equip it.
 * FeedManager is set up before the view.
 */
using Coilrun.Feed;
using Coilrun.FeedShop;
using Ostrel.Statics;

namespace Samples.Coilrun.FeedShop;

internal sealed class FeedRewardViewSample() : Sample<FeedRewardView>("FeedShop/FeedRewardView")
{
    public override double TimeToSettle => 3;

    protected override void Fill(FeedRewardView view)
    {
        FeedManager.Instance.Init();
        view.Init(isShowEquip: true, DataBase.GetValues<FeedShopData>(DataBase.TYPE_BY.ID).MaxBy(static row => row.price_value)!, null, static () => { });
    }
}
