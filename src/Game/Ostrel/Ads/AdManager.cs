using Engine;
using Ostrel.Ads.Adapter;
using Ostrel.BuildTools;
using Ostrel.Core;
using Ostrel.Core.AnalyticsV3;
using Ostrel.Core.AppUpdateNotify;
using Ostrel.Statics;
using Ostrel.Util;
using Ostrel.Util.TestLab;

namespace Ostrel.Ads;

/// <summary>
/// The ad service of the app. It owns the adapter, decides whether an interstitial may come now, and hands results to the game
/// between two frames. Features ask <see cref="LaunchOps.Ads.AdsHelper"/>.
/// </summary>
public sealed partial class AdManager : Component
{
    private const float LoadBudget = 5; // seconds

    private static readonly LogClassPrinter Printer = new("AdManager", "#ffaa00");

    private readonly ParkedResult<Code> _rewarded = new();
    private readonly ParkedResult<bool> _interstitial = new();
    private readonly InterstitialCap _cap = new();
    private IAdapter? _adapter;
    private bool _isVisibleBanner;

    /// <summary>False until the manager was started.</summary>
    public static bool Enable => Instance is not null;

    /// <summary>Whether an interstitial may come after a long pause. <see cref="LaunchOps.Ads.AdsHelper.Paused"/> has an ad of its own there.</summary>
    public static bool EnablePauseAd => false;

    public static bool IsVisibleBanner => Instance is { _isVisibleBanner: true };

    /// <summary>A full screen is on its way or on the screen, or its answer waits to be handed over.</summary>
    public static bool IsBusy => Instance is { } ads && (ads._rewarded.IsOpen || ads._interstitial.IsOpen);

    // Whoever measures the game doesn't want to measure ads.
    private static bool IsSilent => TestLabManager.Instance.IsInitialized;

    private static AdManager? Instance => Host.Current.Get<Holder>().Manager is { } manager && !manager.IsGone() ? manager : null;

    /// <param name="done">Called at once.</param>
    public static void Init(Action? done)
    {
        if (Enable)
        {
            Printer.Log("Init", "already inited");
        }
        else
        {
            var holder = new SceneObject("AdManager");
            holder.KeepAcrossScenes();
            var manager = holder.Add<AdManager>();
            Host.Current.Get<Holder>().Manager = manager;
            manager._adapter = new MediationAdapter(App.Services.Ads, App.Services.BidPartner);
            manager._adapter.Init();
        }

        done?.Invoke();
    }

    public static bool IsRewardedAdReady() => Instance?._adapter is { } adapter && adapter.IsRewardedVideoReady();

    /// <summary>A request while another full screen is on its way fails at once.</summary>
    public static void ShowRewardedVideo(Action<Code> callback, string placement, bool waitUntilLoaded, float timeOut)
    {
        if (Instance is not { _adapter: { } adapter } ads || IsBusy || IsSilent)
        {
            Printer.Log("ShowRewardedVideo", $"STOP | placement: {placement}, enable: {Enable}, busy: {IsBusy}");
            callback(Code.FAIL);
            return;
        }

        AnalyticsManager.Instance.AdEvent?.CallAd(EAdType.RewardedVideo, placement);
        adapter.ShowRewardedVideo(ads._rewarded.Open(callback), placement, waitUntilLoaded, timeOut);
    }

    public static void ShowInterstitial(Action<bool> callback, string placement, bool waitUntilLoaded)
    {
        if (Instance is not { _adapter: { } adapter } ads || IsBusy || IsSilent) callback(false);
        else adapter.ShowInterstitial(ads._interstitial.Open(callback), placement, waitUntilLoaded, LoadBudget);
    }

    public static void CancelInterstitial() => Instance?._adapter?.CancelInterstitial();

    /// <summary>Forgets the request; whoever made it isn't answered from here.</summary>
    public static void HideInterstitial()
    {
        if (Instance is not { } ads) return;
        ads._adapter?.HideInterstitial();
        ads._interstitial.Forget();
    }

    public static void LoadBanner(BannerPosiiton position, float? bannerWidth) =>
        Instance?._adapter?.LoadBanner(position, bannerWidth);

    public static void ShowBanner()
    {
        if (Instance is { _isVisibleBanner: false } ads && !IsSilent)
        {
            ads._isVisibleBanner = true;
            ads._adapter?.ShowBanner();
        }
        else
        {
            Printer.Log("ShowBanner", $"STOP | enable: {Enable},  IsVisibleBanner: {IsVisibleBanner}");
        }
    }

    public static void HideBanner()
    {
        if (Instance is { _isVisibleBanner: true } ads)
        {
            ads._isVisibleBanner = false;
            ads._adapter?.HideBanner();
        }
        else
        {
            Printer.Log("HideBanner", "STOP | false == IsVisibleBanner");
        }
    }

    public static bool IsMRECReady() => Instance?._adapter?.IsMRECReady() ?? false;

    public static void ShowMREC()
    {
        if (!IsSilent) Instance?._adapter?.ShowMREC();
    }

    public static void HideMREC() => Instance?._adapter?.HideMREC();

    protected override void OnEnabled() => Host.PauseChanged += TellPause;

    protected override void OnDisabled() => Host.PauseChanged -= TellPause;

    // Rewarded first, at most one of each kind a frame.
    protected override void Update()
    {
        if (_rewarded.TryTake(out var code)) HandOver(_rewarded, code);
        if (_interstitial.TryTake(out bool isShown)) HandOver(_interstitial, isShown);
    }

    private void TellPause(bool isPaused) => _adapter?.OnPause(isPaused);

    // On its own, because what it hands on is allocated at the start of a method: Update runs in every frame.
    private static void HandOver<T>(ParkedResult<T> parked, T result) => CheckVersionThen(() => parked.HandOver(result));

    // The moment after an ad is also the one to tell of a newer version.
    private static void CheckVersionThen(Action next)
    {
        string newest = RemoteConfig.ADS_NR.RemoteConfigAsString(), address = RemoteConfig.USPATH_A.RemoteConfigAsString();
        bool isKnown = newest is not ("" or "0") && address is not ("" or "0");
        // Of a version that can't be read one had better get a known one.
        bool isOlder = isKnown && Loader.IsOlder(BuildSetting.Version, newest, unreadable: int.MaxValue);
        if (!isOlder || AppUpdateNotifyManager.IsIBID(Host.Current.Device.UniqueId))
        {
            next();
            return;
        }

        AppUpdateNotifyManager.ShowPopup("MVF_ON".RemoteConfigAsString() == "1", result =>
        {
            if (result == AppUpdateNotifyManager.EResult.Update) Host.Current.Device.OpenLink(address);
            next();
        });
    }

    private sealed class Holder
    {
        public AdManager? Manager { get; set; }
    }
}
