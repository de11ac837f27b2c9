/*
 * Carries one rewarded request from ShowRewardedVideo to its answer in EndRewarded. The coroutine
 * Co_ShowRewarded waits for a ready ad, shows it and gives the network DisplayTime to bring it to
 * the screen; from then on OnRewarded follows the reports until Hidden, where the reward decides
 * the code. Loading runs beside this: LoadRewardedAd is called from Init and again after a failed
 * load or a showing that ended, so a waiting request starts no load of its own.
 */
using System.Collections;
using Engine;
using Ostrel.BuildTools;
using Ostrel.Core;
using Ostrel.Core.Performance;
using Ostrel.Statics;
using Services.Ads;

namespace Ostrel.Ads.Adapter;

/// <summary>Full screens that bring something.</summary>
public sealed partial class MediationAdapter
{
    private const string RV_LOAD = "QV_RV_LOAD";
    private const string RV_LOAD_BID = "QV_RV_LOAD_AZ";
    private const string RV_SHOW = "QV_RV_SHOW";
    private const string RV_COMPLETE = "QV_RV_COMPLETE";
    private const float PauseBetweenLoads = 5; // seconds, after a load that failed
    /// <summary>
    /// Seconds that a closed video still waits for RewardEarned.
    /// </summary>
    private const float RewardMayBeLate = 0.5f;

    private Action<AdManager.Code>? _rewardedVideoCallback;
    private string _rewardedPlacement = "";
    private bool _rewardedVideoShow;
    private bool _rewardedDisplayed;
    private bool _isRewarded;
    private float _dealyedLoadTimeRewardedVideo;
    private DateTime _rvDisplayStartTime = Host.Current.Clock.LocalNow;
    private Routine? _rewardedTimeOut;

    public bool IsRewardedVideoReady() => BuildSetting.REWARDED_AD_ID.Length > 0 && network.IsReady(EAdFormat.Rewarded);

    public void ShowRewardedVideo(Action<AdManager.Code>? callback, string placement, bool waitUntilLoaded, float timeOut)
    {
        if (_interstitialShow || _rewardedVideoShow || BuildSetting.REWARDED_AD_ID.Length == 0)
        {
            callback?.Invoke(AdManager.Code.FAIL);
            return;
        }

        (_rewardedVideoCallback, _rewardedPlacement) = (callback, placement);
        (_rewardedVideoShow, _rewardedDisplayed, _isRewarded) = (true, false, false);
        // Without waiting the time is 0, so a video that isn't ready is answered TIME_OUT at the
        // first check, while a ready one is shown.
        App.SwapCoroutine(ref _rewardedTimeOut, Co_ShowRewarded(waitUntilLoaded ? timeOut : 0));
    }

    /// <summary>When the next interstitial may come after a rewarded video, told by the moment that counts as the last ad.</summary>
    /// <param name="last">The moment that counted until now.</param>
    /// <param name="start">The video began.</param>
    /// <param name="now">It was closed.</param>
    /// <param name="interval">Seconds between two full screens.</param>
    /// <param name="rest">Seconds of peace after a video that came late in the interval; none starts the interval anew.</param>
    public static DateTime ClockAfterVideo(DateTime last, DateTime start, DateTime now, int interval, int? rest)
    {
        if (rest is not { } seconds) return now;
        // A last moment that lies after start counts as 0 elapsed, and so as early in the
        // interval.
        double elapsed = Math.Max(0, (start - last).TotalSeconds);
        // Take an interval of 60 and a rest of 20. A video begun 40 seconds after the last ad sets
        // the clock to 40 seconds before now, which leaves 20. One begun after 10 seconds and 30
        // long moves the clock on by 30, so 10 have still elapsed and 50 are left. Exactly half,
        // 30, counts as early.
        return elapsed > interval * 0.5 ? now.AddSeconds(seconds - interval) : last + (now - start);
    }

    private IEnumerator Co_ShowRewarded(float timeOut)
    {
        for (float left = timeOut; !IsRewardedVideoReady(); left -= Host.Current.Clock.DeltaTime)
        {
            if (left <= 0)
            {
                EndRewarded(AdManager.Code.TIME_OUT);
                yield break;
            }

            yield return null;
        }

        // Taken when the network is asked, not when Displayed comes; ClockAfterVideo counts the
        // video from here.
        _rvDisplayStartTime = Host.Current.Clock.LocalNow;
        StartTrace(RV_SHOW, BuildSetting.REWARDED_AD_ID, _rewardedPlacement);
        network.Show(EAdFormat.Rewarded, _rewardedPlacement);
        yield return Wait.Seconds(DisplayTime);
        // Once displayed, the video may run on past DisplayTime; Hidden ends the request.
        if (_rewardedDisplayed) yield break;
        PerformanceTraces.StopTrace(RV_SHOW);
        network.Hide(EAdFormat.Rewarded);
        EndRewarded(AdManager.Code.LOAD_FAIL);
        LoadRewardedAd();
    }

    private void EndRewarded(AdManager.Code code)
    {
        // The callback leaves its field before it is called, so a second end finds nobody to
        // answer. With the flags down, OnRewarded passes over late reports about this showing.
        var callback = _rewardedVideoCallback;
        _rewardedVideoCallback = null;
        (_rewardedVideoShow, _rewardedDisplayed, _isRewarded) = (false, false, false);
        callback?.Invoke(code);
        App.ReleaseCoroutine(ref _rewardedTimeOut);
    }

    private void LoadRewardedAd()
    {
        string unitId = BuildSetting.REWARDED_AD_ID;
        if (unitId.Length == 0) return;
        // This load takes the pause left behind by the one before, and leaves 5 seconds for the
        // next. Loaded sets it back to 0: the first load goes at once, one after a failure waits
        // 5, one after a success goes at once again.
        float pause = _dealyedLoadTimeRewardedVideo;
        _dealyedLoadTimeRewardedVideo = PauseBetweenLoads;
        if (pause > 0) App.Coroutine(Co_Later(pause, Load));
        else Load();

        void Load() => LoadWithBid(EAdFormat.Rewarded, unitId, _slots?.RewardedVideoSlotId, RV_LOAD_BID, RV_LOAD);
    }

    private void OnRewarded(AdReport report)
    {
        switch (report.Event)
        {
            case EAdEvent.Loaded:
                StopTrace(RV_LOAD, report);
                _dealyedLoadTimeRewardedVideo = 0;
                break;
            case EAdEvent.LoadFailed:
                StopTrace(RV_LOAD, report);
                LoadRewardedAd();
                break;
            case EAdEvent.Displayed when _rewardedVideoShow:
                StopTrace(RV_SHOW, report);
                StartTrace(RV_COMPLETE, report);
                _rewardedDisplayed = true;
                break;
            case EAdEvent.DisplayFailed when _rewardedVideoShow:
                StopTrace(RV_SHOW, report);
                EndRewarded(AdManager.Code.LOAD_FAIL);
                LoadRewardedAd();
                break;
            case EAdEvent.RewardEarned when _rewardedDisplayed:
                _isRewarded = true;
                break;
            case EAdEvent.Hidden when _rewardedDisplayed:
                StopTrace(RV_COMPLETE, report);
                MoveInterstitialClock();
                // RewardEarned may come after Hidden. _rewardedDisplayed stays up during the half
                // second, so a late reward is still taken, and Finish reads _isRewarded only when
                // it runs. An app that is quitting doesn't wait.
                if (_isRewarded || Host.Current.IsQuitting) Finish();
                else App.SwapCoroutine(ref _rewardedTimeOut, Co_Later(RewardMayBeLate, Finish));
                LoadRewardedAd();
                break;
        }

        void Finish() => EndRewarded(_isRewarded ? AdManager.Code.REWARED : AdManager.Code.SUCCESS);
    }

    private void MoveInterstitialClock()
    {
        // The rest counts only if the switch is 1 and the row exists; otherwise null goes in and
        // the interval starts anew.
        bool hasRest = "IS_ITV_A_ON".RemoteConfigAsInt() == 1 && DataBase.Get<RemoteConfig>("IS_ITV_A") is not null;
        User.LastAdTime = ClockAfterVideo(
            User.LastAdTime, _rvDisplayStartTime, Host.Current.Clock.LocalNow, RemoteConfig.IS_INTERVAL.RemoteConfigAsInt(),
            hasRest ? "IS_ITV_A".RemoteConfigAsInt() : null);
    }
}
