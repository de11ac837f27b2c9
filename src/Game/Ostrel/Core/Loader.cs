using System.Collections;
using System.Globalization;
using System.Numerics;
using Engine;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;
using Ostrel.Ads;
using Ostrel.BuildTools;
using Ostrel.Core.AnalyticsV3;
using Ostrel.Core.AppUpdateNotify;
using Ostrel.Core.Performance;
using Ostrel.Statics;
using Ostrel.Util;

namespace Ostrel.Core;

/// <summary>The first screen: the maker's logo, then a bar until the game can open.</summary>
public sealed class Loader : Loader_Base
{
    private const string TRACE = "QV_Loader";
    private const float LogoTime = 1; // seconds
    private const float FadeTime = 1;
    private const float GaugeTime = 5;
    private const float LeaveTime = 0.2f;
    private const float FinishSpeed = 5; // as fast as while it waits

    /// <summary>Text keys of what a player may want to know.</summary>
    [Engine.Content.Names("text")]
    public IReadOnlyList<string> Tips { get; init; } = [];

    /// <summary>Folders of what the game shows first.</summary>
    public IReadOnlyList<string> Scene { get; init; } = [];

    /// <summary>Told once, just before the game may open.</summary>
    public static event Action? OnLoadComplete
    {
        add => Host.Current.Get<State>().Completed += value;
        remove => Host.Current.Get<State>().Completed -= value;
    }

    /// <summary>The logo has gone.</summary>
    public static bool IsDoneLogoAnim => Host.Current.Get<State>().IsDoneLogoAnim;

    /// <summary>It still covers what opens behind it.</summary>
    public static bool IsShown => Host.Current.FindAll<Loader>().Count > 0;

    /// <summary>Everything is loaded and the game may open.</summary>
    public static bool IsDone => Host.Current.Get<State>().IsDone;

    // Only a player who has settled in, and only where it is switched on. Nobody else waits for one.
    private static bool MayGreetWithAd => ReasonAgainstAd is null;

    private static string? ReasonAgainstAd =>
        User.NoAds ? "Has NoAds"
        : User.Stage <= 1 && !User.IsOnOpenAppAds ? "Invalid stage or Off open app ads"
        : "AOA_ENABLE".RemoteConfigAsString() == "0" ? "Disabled A/B value"
        : null;

    /// <summary>Whether a player has to get a newer version first. Versions of different lengths can't be compared.</summary>
    /// <param name="version">His own.</param>
    /// <param name="least">The one that is wanted.</param>
    /// <param name="unreadable">What a part of it that is no number counts as.</param>
    public static bool IsOlder(string version, string least, int unreadable = 0)
    {
        string[] own = version.Split('.'), wanted = least.Split('.');
        if (own.Length != wanted.Length) return false;
        for (int i = 0; i < own.Length; i++)
        {
            int part = PartOf(own[i], 0), leastPart = PartOf(wanted[i], unreadable);
            if (part != leastPart) return part < leastPart;
        }

        return false;
    }

    /// <summary>Tells the player that the game can't open, and stays.</summary>
    internal void TellFailure()
    {
        StopRoutines();
        // By which it may be leaving already.
        SceneObject.Get<CanvasGroup>()?.Destroy();
        CVG_Logo.SceneObject.SetActive(false);
        CLS_Loading.GO_Self.SetActive(true);
        CLS_Loading.SLD_Gauge.SceneObject.SetActive(false);
        CLS_Loading.TMP_Tip.Value = DamagedGameException.Text;
    }

    protected override IEnumerator Co_Start() => App.Co_Open(this, Co_Open());

    private IEnumerator Co_Open()
    {
        Thread.CurrentThread.CurrentCulture = Thread.CurrentThread.CurrentUICulture = CultureInfo.InvariantCulture;
        SceneObject.KeepAcrossScenes();
        PerformanceTraces.StartTrace(TRACE);
        yield return Co_Loading();
        Host.Get<State>().Complete();
        PerformanceTraces.StopTrace(TRACE);
        CheckLeastVersion();
    }

    private static int PartOf(string text, int unreadable) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out int part) ? part : unreadable;

    private IEnumerator Co_Loading()
    {
        CLS_Loading.GO_Self.SetActive(false);
        ShowPartner();
        CLS_Logo.RTF_Self.LocalScale = new Vector3(0.8f);
        CLS_Logo.RTF_Self.ScaleTo(1, 0.5).Ease(EEase.OutBack);
        // From the frame that shows it, and in real time: what opens behind it makes long frames, and play time counts only a part of those.
        yield return null;
        double gone = Host.Clock.RealTime + LogoTime + FadeTime;
        while (Host.Clock.RealTime < gone)
        {
            CVG_Logo.Alpha = (float)Math.Min(1, (gone - Host.Clock.RealTime) / FadeTime);
            yield return null;
        }

        Host.Get<State>().IsDoneLogoAnim = true;
        CVG_Logo.SceneObject.SetActive(false);
        CLS_Loading.RTF_Self.SpringUp();
        float left = GaugeTime;
        while (!App.IsInitialized)
        {
            ShowGauge(left -= Host.Clock.DeltaTime);
            yield return null;
        }

        StartRoutine(Co_LoadScene());
        // The tables are there, and with them the texts.
        if (Tips.Count > 0) CLS_Loading.TMP_Tip.Value = Tips[Host.Chance.Range(0, Tips.Count)].Locale();
        while (left > 0 && MayGreetWithAd && !(AppOpenAdManager.Instance.IsAdAvailable && AdManager.IsInterstitialReady()))
        {
            ShowGauge(left -= Host.Clock.DeltaTime);
            yield return null;
        }

        while (left > 0)
        {
            ShowGauge(left -= FinishSpeed * Host.Clock.DeltaTime);
            yield return null;
        }
    }

    // While the bar fills, so that the game opens at once.
    private IEnumerator Co_LoadScene()
    {
        foreach (string folder in Scene)
        {
            Host.Content.GetAll<SceneObject>(folder);
            yield return null;
        }
    }

    private void ShowPartner()
    {
        if (BuildSetting.PartnerLogo.Length == 0) return;
        CLS_Logo.IMG_Partner.Picture = Host.Content.Get<Picture>(BuildSetting.PartnerLogo);
        CLS_Logo.IMG_Partner.SceneObject.SetActive(true);
    }

    private void ShowGauge(float left) => CLS_Loading.SLD_Gauge.Value = 1 - Math.Clamp(left / GaugeTime, 0, 1);

    private void CheckLeastVersion()
    {
        string least = RemoteConfig.AO_MV.RemoteConfigAsString(), address = RemoteConfig.USPATH_A.RemoteConfigAsString();
        bool isChecked = least is not ("" or "0") && address is not ("" or "0");
        if (!isChecked || !IsOlder(BuildSetting.Version, least) || AppUpdateNotifyManager.IsIBID(Host.Device.UniqueId))
        {
            End();
            return;
        }

        bool isForced = "MVF_ON".RemoteConfigAsString() == "1";
        AppUpdateNotifyManager.ShowPopup(isForced, result =>
        {
            if (result == AppUpdateNotifyManager.EResult.Update) Host.Device.OpenLink(address);
            // Whoever can't see the notice can't answer it either.
            if (!isForced || result == AppUpdateNotifyManager.EResult.FailedToShow) End();
        });
    }

    private void End()
    {
        AnalyticsManager.Instance.InitAnalyticsUserProperties();
        ShowAppOpenAdIfAvailable();
        var group = SceneObject.Add<CanvasGroup>();
        group.Invoke(group.Co_FadeOut(LeaveTime), SceneObject.Destroy);
    }

    private void ShowAppOpenAdIfAvailable()
    {
        string? reason = ReasonAgainstAd;
        Host.Log.Info($"[Ostrel.Loader.ShowAppOpenAdIfAvailable] {(reason is null ? "Try show." : $"return. {reason}")}");
        if (reason is null) AppOpenAdManager.Instance.ShowAdIfAvailable();
    }

    private sealed class State
    {
        public event Action? Completed;

        public bool IsDoneLogoAnim { get; set; }

        public bool IsDone { get; private set; }

        public void Complete()
        {
            Completed?.Invoke();
            Completed = null;
            IsDone = true;
        }
    }
}
