/*
 * Shows the dearest feed of the shop table as selected but not owned, with a red dot. FeedManager
 * is set up first, because the item for the row is fetched from it.
 */
using Coilrun.Feed;
using Coilrun.FeedShop;
using Ostrel.Statics;

namespace Samples.Coilrun.FeedShop;

internal sealed class FeedItemViewSample() : Sample<FeedItemView>("FeedShop/FeedItemView")
{
    protected override void Fill(FeedItemView view)
    {
        FeedManager.Instance.Init();
        var row = DataBase.GetValues<FeedShopData>(DataBase.TYPE_BY.ID).MaxBy(static row => row.price_value)!;
        view.Init(row, FeedManager.Instance.GetFeedItem(row.feed_id)!, static () => { });
        view.Refresh(isSelected: true, isEquipped: false, hasFeed: false, rvCount: 0);
        view.SetActive_RedDot(true);
    }
}
