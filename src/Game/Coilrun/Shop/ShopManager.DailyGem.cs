using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.Shop.UI;
using Coilrun.Util;
using Ostrel.LaunchOps.Ads;
using Ostrel.Statics;

namespace Coilrun.Shop;

/// <summary>The gems of the day as the shop offers them.</summary>
public sealed partial class ShopManager
{
    private static DailyGemOffer GetDailyGem()
    {
        int videos = RemoteConfig.SHOP_DO_RV_COUNT.RemoteConfigAsInt();
        if (ShopUserData.HasFreeGem)
            return new DailyGemOffer(true, RemoteConfig.SHOP_DO_GEM_COUNT_FREE.RemoteConfigAsInt(), videos, videos);
        int left = Math.Max(0, videos - ShopUserData.GemReceiveCount + 1);
        return new DailyGemOffer(false, RemoteConfig.SHOP_DO_GEM_COUNT.RemoteConfigAsInt(), left, videos);
    }

    /// <param name="spreadPoint">From where they fly.</param>
    /// <param name="onTaken">Called when he has them; never when he can't have any or doesn't watch.</param>
    private static void TakeDailyGem(Vector3 spreadPoint, Action onTaken)
    {
        var offer = GetDailyGem();
        if (offer.IsFree) Receive();
        else if (offer.VideosLeft == 0) TemporaryViewHelper.ShowToast(LocaleKey.RV_CHANCE_DONE);
        else VideoOffer.Watch(ERewardedPlacement.Shop_Daily_Offer, isEarned =>
        {
            if (isEarned) Receive();
        });

        void Receive()
        {
            // Only now: while he watched, others may have flown from elsewhere.
            GemHUD.SetSpreadPoint(spreadPoint);
            ShopUserData.Receive_DailyOfferGem(!offer.IsFree, offer.GemCount);
            onTaken();
        }
    }
}
