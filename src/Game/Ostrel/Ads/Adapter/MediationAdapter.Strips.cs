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
    private bool _isLoadedMREC;
    private bool _isShowingMREC;
    private int _mrecFailures;

    // The screen has one strip, at its lower edge and as wide as itself.
    public void LoadBanner(AdManager.BannerPosiiton position, float? bannerWidth)
    {
        string unitId = BuildSetting.BANNER_AD_ID;
        if (unitId.Length == 0 || _bannerLoaded || _bannerProcLoading) return;
        _bannerProcLoading = true;
        LoadWithBid(EAdFormat.Banner, unitId, _slots?.BannerSlotId, null, null);
    }

    public void ShowBanner()
    {
        _bannerShow = true;
        if (_bannerLoaded) network.Show(EAdFormat.Banner, "");
        else LoadBanner(AdManager.BannerPosiiton.BOTTOM, null);
    }

    public void HideBanner()
    {
        (_bannerLoaded, _bannerShow) = (false, false);
        network.Hide(EAdFormat.Banner);
    }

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
        if (report.Event == EAdEvent.Loaded) (_isLoadedMREC, _mrecFailures) = (true, 0);
        else if (report.Event == EAdEvent.LoadFailed) App.Coroutine(Co_Later(PauseAfter(++_mrecFailures), LoadMREC));
    }
}
