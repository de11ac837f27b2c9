using Coilrun.FeedShop;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Economy;

/// <summary>How simulated players shop for skins and looks of feed: whatever is cheapest comes first.</summary>
internal static class Looks
{
    private static SkinShopManager Skins => SkinShopManager.Instance;

    private static FeedShopManager Feeds => FeedShopManager.Instance;

    /// <summary>Buys as long as the money lasts.</summary>
    /// <param name="currency">Coins or gems.</param>
    /// <param name="budget">What may be spent.</param>
    /// <returns>What was.</returns>
    public static long Buy(ECurrencyType currency, long budget)
    {
        long spent = 0;
        while (FindCheapest(currency) is { } offer && spent + offer.Price <= budget)
        {
            spent += offer.Price;
            var source = new SourceInfo(offer.Shop, offer.Id);
            if (currency == ECurrencyType.Coin) UserDataManager.Wallet.UpdateCoin(-offer.Price, source);
            else UserDataManager.Wallet.UpdateGem(-offer.Price, source);
            offer.Take(source);
        }

        return spent;
    }

    /// <summary>What the next one costs, 0 when he has them all.</summary>
    public static long NextPrice(ECurrencyType currency) => FindCheapest(currency)?.Price ?? 0;

    /// <summary>Counts a match for the skin in the shadow. Once it has come out of it he takes it, for the video that it costs.</summary>
    public static void LookIntoShadow(Videos videos)
    {
        var model = UserDataManager.ShadowSkin;
        var row = ShadowRewardData.GetDataByOrder(model.ShadowOrder);
        for (; row is not null && Skins.HasSkin(row.reward_value); row = ShadowRewardData.GetDataByOrder(model.ShadowOrder)) model.NextReward();
        if (row is null) return;
        model.SetReward(row);
        model.DecreasePlayCount();
        if (model.ShadowPlayCount > 0) return;
        videos.WatchFor(ERewardedPlacement.Shadow_Reward, () => Skins.PurchaseSkin(row.reward_value, equip: false));
        model.NextReward();
    }

    private static Offer? FindCheapest(ECurrencyType currency) => Skins.SkinShopDataList
        .Where(row => row.CurrencyType == currency && row.UnlockType == ESkinUnlockType.Always_unlock)
        .Where(static row => row.VisibleType == ESkinVisibleType.Always && !Skins.HasSkin(row.skin_id))
        .Select(static row => new Offer(row.price_value, ECurrencySource.SkinShop, row.skin_id, source => Skins.ShowSkinRewardView_Immediate(row.skin_id, source, null)))
        .Concat(Feeds.FeedShopDataList
            .Where(row => row.CurrencyType == currency && !Feeds.HasFeedSkin(row.feed_id))
            .Select(static row => new Offer(row.price_value, ECurrencySource.FeedShop, row.feed_id, _ => Feeds.PurchaseFeed(row.feed_id, equip: true))))
        .MinBy(static offer => offer.Price);

    private sealed record Offer(long Price, ECurrencySource Shop, int Id, Action<SourceInfo> Take);
}
