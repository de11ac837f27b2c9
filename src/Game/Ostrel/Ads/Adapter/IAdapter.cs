namespace Ostrel.Ads.Adapter;

/// <summary>
/// The ad manager's way to one ad network. Each request to show something is answered exactly once, by its callback; a second
/// one while a full screen is on its way is refused at once, and the first never notices.
/// </summary>
public interface IAdapter
{
    void OnPause(bool isPaused);

    void Init();

    void LoadBanner(AdManager.BannerPosiiton position, float? bannerWidth);

    void HideBanner();

    void ShowBanner();

    void LoadInterstitial(string adUnitId);

    /// <param name="callback">Told whether it was on the screen.</param>
    /// <param name="interstitialPlacement">Who asks.</param>
    /// <param name="waitUntilLoaded">Waits for one when none is ready.</param>
    /// <param name="timeOut">So many seconds at most.</param>
    void ShowInterstitial(Action<bool>? callback, string interstitialPlacement, bool waitUntilLoaded, float timeOut);

    /// <summary>Forgets the request without an answer.</summary>
    void HideInterstitial();

    /// <summary>Ends the request; the answer is no.</summary>
    void CancelInterstitial();

    bool IsInterstitialReady();

    bool IsRewardedVideoReady();

    void ShowRewardedVideo(Action<AdManager.Code>? callback, string placement, bool waitUntilLoaded, float timeOut);

    bool IsMRECReady();

    void ShowMREC();

    void HideMREC();
}
