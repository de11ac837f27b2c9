/*
 * Shows the feed shop together with the custom menu, which is opened inside it because the shop
 * needs the menu's transform to show itself. The first selection and a click on a feed go through
 * the same SelectFeed call.
 */
using Coilrun.CustomShop;
using Coilrun.Feed;
using Coilrun.FeedShop;
using Ostrel.Statics;
using Ostrel.Util;

namespace Samples.Coilrun.FeedShop;

internal sealed class FeedShopViewSample() : Sample<FeedShopView>("FeedShop/FeedShopView")
{
    /// <summary>
    /// It isn't among the owned ones, so the shop opens on a feed that is still to be had.
    /// </summary>
    private const int Selected = 110;

    private static readonly HashSet<int> Owned = [101, 102, 104, 107];

    protected override void Fill(FeedShopView view)
    {
        FeedManager.Instance.Init();
        // ToDictionary throws if two rows share a feed_id, so a feed may stand in the table only
        // once. A price of 99 is affordable here, one of 100 isn't.
        view.Init(new FeedShopViewContext
        {
            DataDict = DataBase.GetValues<FeedShopData>(DataBase.TYPE_BY.ID).ToDictionary(static row => row.feed_id),
            GetFeedItem = FeedManager.Instance.GetFeedItem,
            GetAbilityData = FeedManager.Instance.GetAbilityData,
            GetRVCount = static _ => 1,
            IsAffordable = static (_, price) => price < 100,
            GemReward = 5,
            OnClickSelect = feedID => view.SelectFeed(Owned, feedID, 107),
            OnClickEquip = static () => { },
            OnClickPurchase = static () => { },
            OnClickGemRV = static _ => { },
        });
        var menu = ObjectUtil.OpenView<CustomMenuGroup>("CustomShop/CustomMenuGroup", view.Transform)!;
        menu.Init(new HashSet<ECustomType> { ECustomType.Skin, ECustomType.Feed }, static _ => { }, static _ => false, static _ => 0);
        view.Show(menu.RTF, Selected);
        menu.FocusButton(ECustomType.Feed);
        view.SelectFeed(Owned, Selected, 107);
        view.SetActiveRedDot(104, true);
    }
}
