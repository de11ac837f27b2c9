/*
 * Keeps an app-open ad at hand and follows it through the network's reports. LoadAd starts the
 * chain and ShowAdIfAvailable asks for the screen; in OnReported, Displayed raises IsShowingAd,
 * while Hidden or DisplayFailed lowers it and loads the next.
 */
using Ostrel.BuildTools;
using Ostrel.Core;
using Ostrel.Util;
using Services.Ads;

namespace Ostrel.Ads;

/// <summary>Loads one ahead, and the next as soon as that one is over.</summary>
public sealed class AppOpenAdapter : IAppOpenAdapter
{
    private const string PLACEMENT = "APP_OPEN";

    private static readonly LogClassPrinter Printer = new("AppOpenAdapter", "#ffaa00");

    private readonly IAdNetwork _network;

    public AppOpenAdapter(IAdNetwork network)
    {
        _network = network;
        network.Reported += OnReported;
    }

    public bool IsAdAvailable => _network.IsReady(EAdFormat.AppOpen);

    public bool IsShowingAd { get; private set; }

    public void LoadAd()
    {
        // A null or empty unit id loads nothing.
        if (BuildSetting.APPOPEN_AD_ID is { Length: > 0 } unitId) _network.Load(EAdFormat.AppOpen, unitId);
    }

    public void ShowAdIfAvailable()
    {
        if (!IsAdAvailable || IsShowingAd) Printer.Log("ShowAdIfAvailable", IsShowingAd ? "Is showing ad" : "is not ad available");
        else _network.Show(EAdFormat.AppOpen, PLACEMENT);
    }

    // It isn't counted among the player's ads.
    private static void TellRevenue(AdReport report) =>
        App.Services.Attribution.TrackAdRevenue(report.Network, report.Revenue, report.Network, report.UnitId, PLACEMENT);

    private void OnReported(AdReport report)
    {
        // Reports of other formats can come through the same event; without this check a closed
        // interstitial would lower IsShowingAd and start a load here.
        if (report.Format != EAdFormat.AppOpen) return;
        if (report.Error.Length > 0) Printer.Log("OnReported", $"{report.Event}. reason: {report.Error}");
        if (report.Event == EAdEvent.Displayed) IsShowingAd = true;
        if (report.Event == EAdEvent.RevenuePaid) TellRevenue(report);
        if (report.Event is not (EAdEvent.Hidden or EAdEvent.DisplayFailed)) return;
        IsShowingAd = false;
        LoadAd();
    }
}
