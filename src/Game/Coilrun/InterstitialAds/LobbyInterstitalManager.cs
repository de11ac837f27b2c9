/*
 * Runs the idle wait of the lobby and shows an ad at its end. PlayTimer starts two routines side
 * by side: the countdown, and a watch that rewinds it in every frame in which MayCount fails. When
 * the countdown runs out, OnCompleteCountdown shows an ad if one may come, and WaitAgain starts
 * the next round. StopTimer ends both routines.
 */
using System.Collections;
using Coilrun.Shop;
using Coilrun.UserData;
using Engine;
using Ostrel.Ads.Intervals;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.InterstitialAds;

/// <summary>Shows an interstitial to whoever has left the lobby alone for a while. Anything he does begins the wait anew.</summary>
public sealed class LobbyInterstitalManager : SingletonBase<LobbyInterstitalManager>
{
    public const string VIEW_PATH = "InterstitialAds/LobbyInterstitialCountdownView";

    private static readonly LogClassPrinter Printer = new("LobbyInterstitalManager", "768453");

    /// <summary>
    /// True from the end of a countdown until WaitAgain, thus also while the ad shows. IsPlaying
    /// tells something else: that the watch runs.
    /// </summary>
    private bool _isPlaying;
    /// <summary>
    /// Seconds that the watch has added up. It starts at the time since the last ad and goes back
    /// to 0 after each round, with or without an ad.
    /// </summary>
    private double _elapsedDeltaTime;
    private Routine? _coLoop;
    private CountdownInst? _inst;
    private LobbyInterstitialCountdownView? _view;

    /// <summary>Set while somebody watches a video that he asked for.</summary>
    public bool RewardWatching { get; set; }

    public bool IsPlaying => _coLoop is not null;

    private static bool IsOn => RemoteConfig.IS_LOBBY_ON.RemoteConfigAsInt() == 1
        && UserDataManager.Stage.TotalAttempt >= RemoteConfig.IS_ATTEMPT.RemoteConfigAsInt();

    private static double SecondsSinceLastAd => (Host.Current.Clock.LocalNow - User.LastAdTime).TotalSeconds;

    /// <summary>
    /// Both times are needed: a round that ended without an ad leaves LastAdTime old, and only the
    /// added-up seconds then hold back the next countdown.
    /// </summary>
    private bool MayCount => Loader.IsDone
        && !RewardWatching
        && !_isPlaying
        && SecondsSinceLastAd >= AdsHelper.Interstitial.Interval
        && _elapsedDeltaTime >= AdsHelper.Interstitial.Interval
        && !Host.Current.Pointer.IsInUse
        && !ShopManager.Instance.IsPurchasing;

    public void Init() => User.RefreshNoAds += StopTimer;

    public void PlayTimer()
    {
        if (User.NoAds || !IsOn)
        {
            Printer.Log("PlayTimer", User.NoAds
                ? "로비 Idle 인터스티셜 기능이 NoAds에 의해 취소됩니다."
                : "로비 Idle 인터스티셜 기능이 꺼져있습니다.");
            return;
        }

        // Time spent elsewhere counts too: with an interval of 60 and the last ad 40 seconds ago,
        // 20 more are enough.
        _elapsedDeltaTime = SecondsSinceLastAd;
        // Kept for later calls, since a view that is still open reads this very countdown.
        _inst ??= new CountdownInst(OnCompleteCountdown);
        if (_view.IsGone())
        {
            _view = ObjectUtil.OpenView<LobbyInterstitialCountdownView>(VIEW_PATH);
            _view?.Init(
                _inst, static () => AdsHelper.Interstitial.WouldShow && DynamicIntervalManager.Instance.IsIntervalOver);
        }

        _inst.Play();
        App.SwapCoroutine(ref _coLoop, Co_Watch(_inst));
    }

    /// <summary>
    /// Stopping sets the countdown to 0, which also hides the label. An ad that is already showing
    /// isn't ended; its callback finds IsPlaying false and starts nothing.
    /// </summary>
    public void StopTimer()
    {
        _inst?.Stop();
        App.ReleaseCoroutine(ref _coLoop);
    }

    private IEnumerator Co_Watch(CountdownInst inst)
    {
        while (true)
        {
            // Rewinding goes on for as long as something forbids counting, so the quiet time
            // begins in full afterwards. A touch in the last second starts it over as well.
            if (!MayCount) inst.Rewind();
            _elapsedDeltaTime += Host.Current.Clock.DeltaTime;
            yield return null;
        }
    }

    private void OnCompleteCountdown()
    {
        // The countdown has stopped itself before this call, so WaitAgain can play it anew.
        _isPlaying = true;
        if (AdsHelper.Interstitial.IsAdReady && DynamicIntervalManager.Instance.IsIntervalOver)
        {
            AdsHelper.Interstitial.Show(EInterstitialPlacement.Lobby_Idle, () =>
            {
                // The interval moves on only after an ad; a round without one leaves it as it is.
                DynamicIntervalManager.Instance.MoveNextInterval();
                WaitAgain();
            });
        }
        else
        {
            WaitAgain();
        }
    }

    private void WaitAgain()
    {
        (_isPlaying, _elapsedDeltaTime) = (false, 0);
        // He may have left the lobby meanwhile.
        if (IsPlaying) _inst?.Play();
    }
}
