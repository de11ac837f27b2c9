/*
 * Carries one interstitial request at a time from ShowInterstitial to its end in EndInterstitial.
 * A ready ad is shown at once; otherwise, if the caller will wait, a load is started and
 * OnInterstitial shows the ad when Loaded is reported. _interstitialShow marks a request under
 * way, _interstitialDisplayed that it has reached the screen, and _interstitialTimeOut holds first
 * the wait for a load, then the wait for the screen. After a showing or a failure the next ad is
 * loaded.
 */
using Engine;
using Ostrel.BuildTools;
using Ostrel.Core;
using Ostrel.Core.Performance;
using Services.Ads;

namespace Ostrel.Ads.Adapter;

/// <summary>Full screens that nobody asked for.</summary>
public sealed partial class MediationAdapter
{
    private const string IS_LOAD = "QV_IS_LOAD";
    private const string IS_LOAD_BID = "QV_IS_LOAD_AZ";
    private const string IS_SHOW = "QV_IS_SHOW";
    private const string IS_COMPLETE = "QV_IS_COMPLETE";

    private Action<bool>? _interstitialCallback;
    private string _interstitialPlacement = "";
    private bool _interstitialShow;
    private bool _interstitialDisplayed;
    private Routine? _interstitialTimeOut;
    private int _retryAttempt;

    public bool IsInterstitialReady() => network.IsReady(EAdFormat.Interstitial);

    public void LoadInterstitial(string adUnitId)
    {
        // The argument isn't read: the unit comes from BuildSetting, so the calls here pass an
        // empty string.
        string unitId = BuildSetting.INTERSTITIAL_AD_ID;
        if (unitId.Length > 0) LoadWithBid(EAdFormat.Interstitial, unitId, _slots?.InterstitialSlotId, IS_LOAD_BID, IS_LOAD);
    }

    public void ShowInterstitial(Action<bool>? callback, string interstitialPlacement, bool waitUntilLoaded, float timeOut)
    {
        // The two full screens shut each other out. A refusal touches no field, so the request
        // under way keeps its callback and timer.
        if (_interstitialShow || _rewardedVideoShow || BuildSetting.INTERSTITIAL_AD_ID.Length == 0)
        {
            callback?.Invoke(false);
            return;
        }

        (_interstitialCallback, _interstitialPlacement, _interstitialShow) = (callback, interstitialPlacement, true);
        if (IsInterstitialReady())
        {
            DisplayInterstitial();
        }
        else if (waitUntilLoaded)
        {
            // The timer goes in before the load: if the load reported at once, a timer set
            // afterwards would replace the one from DisplayInterstitial.
            App.SwapCoroutine(ref _interstitialTimeOut, Co_Later(timeOut, CancelInterstitial));
            LoadInterstitial("");
        }
        else
        {
            EndInterstitial(false);
        }
    }

    public void HideInterstitial()
    {
        // Emptied first, so that EndInterstitial has nobody to answer.
        _interstitialCallback = null;
        EndInterstitial(false);
    }

    public void CancelInterstitial() => EndInterstitial(false);

    private void DisplayInterstitial()
    {
        StartTrace(IS_SHOW, BuildSetting.INTERSTITIAL_AD_ID, _interstitialPlacement);
        network.Show(EAdFormat.Interstitial, _interstitialPlacement);
        App.SwapCoroutine(ref _interstitialTimeOut, Co_Later(DisplayTime, GiveUpInterstitial));
    }

    private void GiveUpInterstitial()
    {
        // Displayed leaves this timer running, so it also fires under an ad that is still open;
        // that one is left to Hidden.
        if (_interstitialDisplayed) return;
        PerformanceTraces.StopTrace(IS_SHOW);
        network.Hide(EAdFormat.Interstitial);
        EndInterstitial(false);
        LoadInterstitial("");
    }

    private void EndInterstitial(bool isShown)
    {
        App.ReleaseCoroutine(ref _interstitialTimeOut);
        (_interstitialShow, _interstitialDisplayed) = (false, false);
        // Flags and callback are cleared before the call, so the callback may ask for the next
        // interstitial without being refused.
        var callback = _interstitialCallback;
        _interstitialCallback = null;
        callback?.Invoke(isShown);
    }

    private void OnInterstitial(AdReport report)
    {
        switch (report.Event)
        {
            case EAdEvent.Loaded:
                StopTrace(IS_LOAD, report);
                _retryAttempt = 0;
                if (_interstitialShow && !_interstitialDisplayed) DisplayInterstitial();
                break;
            case EAdEvent.LoadFailed:
                StopTrace(IS_LOAD, report);
                // A waiting request is answered no at the first failed load, even if its time
                // isn't up; the retry serves later requests.
                if (_interstitialShow) EndInterstitial(false);
                LoadInterstitialLater();
                break;
            case EAdEvent.Displayed when _interstitialShow:
                StopTrace(IS_SHOW, report);
                StartTrace(IS_COMPLETE, report);
                _interstitialDisplayed = true;
                break;
            case EAdEvent.DisplayFailed when _interstitialShow:
                StopTrace(IS_SHOW, report);
                EndInterstitial(false);
                LoadInterstitialLater();
                break;
            case EAdEvent.Hidden when _interstitialDisplayed:
                StopTrace(IS_COMPLETE, report);
                EndInterstitial(true);
                User.LastAdTime = Host.Current.Clock.LocalNow;
                LoadInterstitial("");
                break;
        }
    }

    /// <summary>
    /// Failed loads and failed showings count together until the next Loaded: pauses of 2, 4, 8
    /// seconds, up to 64.
    /// </summary>
    private void LoadInterstitialLater() => App.Coroutine(Co_Later(PauseAfter(++_retryAttempt), () => LoadInterstitial("")));
}
