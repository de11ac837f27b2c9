/*
 * Plays the part of an ad network by answering each full-screen request with success after a
 * one-second coroutine. The isReady given by the subclass feeds only the readiness questions; it
 * doesn't change the answers, nor do waitUntilLoaded and timeOut. Banners, rectangles and loads do
 * nothing.
 */
using System.Collections;
using Engine;
using Ostrel.Core;

namespace Ostrel.Ads.Adapter;

/// <summary>What stands in where there is no network at all.</summary>
public abstract class AdapterWithoutNetwork(bool isReady) : IAdapter
{
    private const float ShowTime = 1; // seconds

    public void OnPause(bool isPaused)
    {
    }

    public void Init()
    {
    }

    public void LoadBanner(AdManager.BannerPosiiton position, float? bannerWidth)
    {
    }

    public void HideBanner()
    {
    }

    public void ShowBanner()
    {
    }

    public void LoadInterstitial(string adUnitId)
    {
    }

    public void ShowInterstitial(Action<bool>? callback, string interstitialPlacement, bool waitUntilLoaded, float timeOut) =>
        App.Coroutine(Co_Answer(() => callback?.Invoke(true)));

    public void HideInterstitial()
    {
    }

    public void CancelInterstitial()
    {
    }

    public bool IsInterstitialReady() => isReady;

    public bool IsRewardedVideoReady() => isReady;

    public void ShowRewardedVideo(Action<AdManager.Code>? callback, string placement, bool waitUntilLoaded, float timeOut) =>
        App.Coroutine(Co_Answer(() =>
        {
            // Set before the callback, so that whoever is called already finds this video counted
            // as the last ad.
            User.LastAdTime = Host.Current.Clock.LocalNow;
            callback?.Invoke(AdManager.Code.REWARED);
        }));

    public bool IsMRECReady() => false;

    public void ShowMREC()
    {
    }

    public void HideMREC()
    {
    }

    /// <summary>
    /// Both kinds of full screen answer through here, after the pause and not inside the call that
    /// asked.
    /// </summary>
    private static IEnumerator Co_Answer(Action answer)
    {
        yield return Wait.Seconds(ShowTime);
        answer();
    }
}
