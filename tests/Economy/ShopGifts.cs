/*
 * Collects the shop's free gems while they are available, then offers two videos, for more gems
 * and for coins, which Videos lets through once a day at most and only for a watcher.
 */
using Coilrun.BoostItem;
using Coilrun.Shop;
using Coilrun.UserData;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Economy;

/// <summary>The gems of the day, and the coins that a video brings at home.</summary>
internal static class ShopGifts
{
    public static void Take(Videos videos)
    {
        if (ShopUserData.HasFreeGem) ShopUserData.Receive_DailyOfferGem(false, RemoteConfig.SHOP_DO_GEM_COUNT_FREE.RemoteConfigAsInt());
        videos.WatchFor(ERewardedPlacement.Shop_Daily_Offer, static () => ShopUserData.Receive_DailyOfferGem(true, RemoteConfig.SHOP_DO_GEM_COUNT.RemoteConfigAsInt()));
        // The amount is worked out when the video pays, not when it is offered.
        videos.WatchFor(ERewardedPlacement.Boost_Coins, static () => UserDataManager.Wallet.UpdateCoin(
            CoinBoostManager.GetRewardCoin(), new SourceInfo(ECurrencySource.RVReward, nameof(ERewardedPlacement.Boost_Coins))));
    }
}
