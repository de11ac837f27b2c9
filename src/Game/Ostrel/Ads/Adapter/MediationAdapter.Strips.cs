/*
 * Keeps a banner and a rectangle, each with its own flags, and moves them on by the network's
 * reports. For the banner, _bannerShow is what the game wants and _bannerLoaded what is there:
 * ShowBanner either shows it or asks for a load, and OnBanner shows it on Loaded if it is still
 * wanted. The rectangle is loaded from Init, tried again after failures, and then only shown and
 * hidden.
 */
using Engine.UI;
using Ostrel.BuildTools;
using Ostrel.Core;
using Services.Ads;

namespace Ostrel.Ads.Adapter;

/// <summary>What lies at the edge of the screen: the banner, and a small rectangle.</summary>
public sealed partial class MediationAdapter
{
    private bool _bannerProcLoading;
    private bool _bannerLoaded;
    private bool _bannerShow;
    private int _bannerFailures;
    private AdManager.BannerPosiiton _bannerPosition;
    private float? _bannerWidth;
    private bool _isLoadedMREC;
    private bool _isShowingMREC;
    private int _mrecFailures;

    public void LoadBanner(AdManager.BannerPosiiton position, float? bannerWidth)
    {
        string unitId = BuildSetting.BANNER_AD_ID;
        // While a load runs or a banner is there, the call is dropped along with its position and
        // width.
        if (unitId.Length == 0 || _bannerLoaded || _bannerProcLoading) return;
        (_bannerProcLoading, _bannerPosition, _bannerWidth) = (true, position, bannerWidth);
        LoadWithBid(EAdFormat.Banner, unitId, _slots?.BannerSlotId, null, null);
    }

    public void ShowBanner()
    {
        _bannerShow = true;
        if (_bannerLoaded) network.Show(EAdFormat.Banner, "");
        else LoadBanner(_bannerPosition, _bannerWidth);
    }

    /// <summary>
    /// Hiding also gives up the loaded banner, so the next ShowBanner loads anew. A load under way
    /// isn't stopped; its banner stays unseen until asked for.
    /// </summary>
    public void HideBanner()
    {
        (_bannerLoaded, _bannerShow) = (false, false);
        network.Hide(EAdFormat.Banner);
    }

    /// <summary>
    /// Once true it stays true: HideMREC leaves the rectangle loaded, so it can be shown again
    /// without another load.
    /// </summary>
    public bool IsMRECReady() => _isLoadedMREC;

    public void ShowMREC()
    {
        if (!_isLoadedMREC || _isShowingMREC)
        {
            Printer.Log("ShowMREC", _isShowingMREC ? "Already showing." : "is not ready.");
            return;
        }

        _isShowingMREC = true;
        network.Show(EAdFormat.Mrec, "");
    }

    public void HideMREC()
    {
        if (!_isShowingMREC)
        {
            Printer.Log("HideMREC", "is not showing");
            return;
        }

        _isShowingMREC = false;
        network.Hide(EAdFormat.Mrec);
    }

    private static EAnchor EdgeOf(AdManager.BannerPosiiton position) => position switch
    {
        AdManager.BannerPosiiton.BOTTOM => EAnchor.Bottom,
        AdManager.BannerPosiiton.TOP_LEFT => EAnchor.TopLeft,
        AdManager.BannerPosiiton.TOP_RIGHT => EAnchor.TopRight,
        AdManager.BannerPosiiton.BOTTOM_LEFT => EAnchor.BottomLeft,
        AdManager.BannerPosiiton.BOTTOM_RIGHT => EAnchor.BottomRight,
        _ => EAnchor.Top,
    };

    private void OnBanner(AdReport report)
    {
        if (report.Event == EAdEvent.Loaded)
        {
            (_bannerProcLoading, _bannerLoaded, _bannerFailures) = (false, true, 0);
            if (_bannerShow) network.Show(EAdFormat.Banner, "");
        }
        else if (report.Event == EAdEvent.LoadFailed)
        {
            (_bannerProcLoading, _bannerLoaded) = (false, false);
            App.Coroutine(Co_Later(PauseAfter(++_bannerFailures), () =>
            {
                // The wish is checked again after the pause: if the banner was hidden meanwhile,
                // the retries end here.
                if (_bannerShow) ShowBanner();
            }));
        }
    }

    private void LoadMREC()
    {
        string unitId = BuildSetting.MREC_AD_ID;
        if (unitId.Length > 0) network.Load(EAdFormat.Mrec, unitId);
    }

    private void OnMREC(AdReport report)
    {
        // Unlike the banner, the rectangle is tried again whether or not it is wanted, after 2, 4,
        // 8 seconds, up to 64.
        if (report.Event == EAdEvent.Loaded) (_isLoadedMREC, _mrecFailures) = (true, 0);
        else if (report.Event == EAdEvent.LoadFailed) App.Coroutine(Co_Later(PauseAfter(++_mrecFailures), LoadMREC));
    }
}
