using System.Collections;
using System.Numerics;
using System.Text.Json.Serialization;
using Coilrun.CurrencyHUD;
using Coilrun.Util;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SkinShop;

/// <summary>The videos that bring gems in the skin shop, so many a day.</summary>
public sealed partial class SkinShopManager
{
    private const float RefreshInterval = 5; // seconds

    private static readonly SaveFile<GemVideos> SavedGemVideos = new("cr_rv_gem");

    private GemVideos _gemVideos = new();

    private static int GemsForVideo => RemoteConfig.S_RV_VALUE.RemoteConfigAsInt();

    private static int VideosADay => RemoteConfig.S_RV_W_COUNT.RemoteConfigAsInt();

    private void Load_GemRV()
    {
        _gemVideos = SavedGemVideos.Load();
        if (_gemVideos.LastRefresh == DateTime.MinValue) _gemVideos.LastRefresh = User.LocalNow;
    }

    private void Save_GemRV() => SavedGemVideos.Save(_gemVideos);

    // A day begins at the same hour for all, on the day after the last video or the last beginning.
    private IEnumerator Co_RefreshGemRV()
    {
        while (true)
        {
            BeginDayIfDue();
            yield return CoroutineUtil.WaitForSeconds(RefreshInterval);
        }
    }

    private void BeginDayIfDue()
    {
        if (TimeUtil.IsDayOver(_gemVideos.LastRefresh, User.LocalNow, RemoteConfig.DC_RESET_HOUR.RemoteConfigAsInt())) CountVideos(0);
    }

    // Midnight may have come while he watched.
    private void CountVideo()
    {
        BeginDayIfDue();
        CountVideos(_gemVideos.WatchCount + 1);
    }

    private void CountVideos(int watched)
    {
        (_gemVideos.WatchCount, _gemVideos.LastRefresh) = (watched, User.LocalNow);
        Save_GemRV();
        RefreshGemRVButton();
    }

    private void OnClickGem(Vector3 spreadPoint)
    {
        if (_gemVideos.WatchCount < VideosADay) WatchForGems(spreadPoint, CountVideo);
        else TemporaryViewHelper.ShowToast(LocaleKey.RV_CHANCE_DONE);
    }

    private void OnClickGem_Infinite(Vector3 spreadPoint) => WatchForGems(spreadPoint, RefreshGemRVButton);

    private static void WatchForGems(Vector3 spreadPoint, Action onEarned) =>
        VideoOffer.WatchQuietly(ERewardedPlacement.Skin_RewardCurrency, isEarned =>
        {
            if (!isEarned) return;
            var source = new SourceInfo(ECurrencySource.RVReward, nameof(ERewardedPlacement.Skin_RewardCurrency));
            Payout.GiveGems(GemsForVideo, source, spreadPoint);
            onEarned();
        });

    private void RefreshGemRVButton()
    {
        if (!_skinShopView.IsGone()) _skinShopView.RefreshRVButton(GemsForVideo, _gemVideos.WatchCount, VideosADay);
    }

    private sealed class GemVideos
    {
        /// <summary>When the day began or a video was watched last.</summary>
        [JsonPropertyName("l_r_d_k")]
        public DateTime LastRefresh { get; set; }

        /// <summary>Videos watched since the day began.</summary>
        [JsonPropertyName("d_r_w_c_k")]
        public int WatchCount { get; set; }
    }
}
