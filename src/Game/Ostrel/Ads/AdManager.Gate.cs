using Engine;
using Ostrel.Core;
using Ostrel.Core.AnalyticsV3;
using Ostrel.Statics;

namespace Ostrel.Ads;

/// <summary>Whether an interstitial may come now.</summary>
public sealed partial class AdManager
{
    private const string KEY_FIRST = "qv_am_is_ifi";
    private const string USUAL_PLACEMENT = "levelend";
    private const int LeastInterval = 5; // seconds

    /// <summary>None has ever passed the gate on this installation.</summary>
    public static bool IsFirstInterstitial => !Host.Current.Preferences.Has(KEY_FIRST);

    /// <summary>When the stretch of time began in which only so many interstitials may come.</summary>
    public static DateTime PrevTime => Instance?._cap.PrevTime ?? default;

    /// <summary>How many interstitials asked since <see cref="InterstitialCap.PrevTime"/>, without the first.</summary>
    public static int CurrentAdCounter => Instance?._cap.CurrentAdCounter ?? 0;

    /// <summary>Since the last full screen enough time has passed.</summary>
    public static bool IsIntervalOver
    {
        get
        {
            int interval = Math.Max(LeastInterval, RemoteConfig.IS_INTERVAL.RemoteConfigAsInt());
            double seconds = (Host.Current.Clock.LocalNow - User.LastAdTime).TotalSeconds;
            Printer.Log("IsIntervalOver", $"{seconds:0} of {interval} seconds");
            return seconds >= interval;
        }
    }

    /// <summary>Whether one that is asked for now would come. Looking uses nothing up.</summary>
    public static bool WouldShowInterstitial => Instance is { } ads && !IsBusy && !IsSilent && IsInterstitialReady()
        && MayCome(User.Stage) && ads._cap.HasRoom(Host.Current.Clock.LocalNow, CapSetting);

    private static string CapSetting => RemoteConfig.IS_N_SECSHOW.RemoteConfigAsString();

    public static void SetToNotFirstInterstitial()
    {
        Host.Current.Preferences.Set(KEY_FIRST, 1);
        Host.Current.Preferences.Flush();
    }

    public static bool IsInterstitialReady() => Instance?._adapter?.IsInterstitialReady() ?? false;

    public static void LoadInterstitial() => Instance?._adapter?.LoadInterstitial("");

    public static bool CheckInterstitial(int stage)
    {
        if (!MayCome(stage)) return false;
        if (IsFirstInterstitial) SetToNotFirstInterstitial();
        if (Instance?._cap.TryPass(Host.Current.Clock.LocalNow, CapSetting) == true) return true;
        Printer.Log("CheckInterstitial", $"More impressions were called than {CapSetting} allows.");
        return false;
    }

    /// <param name="callback">Told whether one was on the screen; at once when none may come.</param>
    /// <param name="placement">Who asks.</param>
    public static void ShowInterstitialByCondition(Action<bool> callback, string placement)
    {
        if (Enable && !IsBusy && !IsSilent && CheckInterstitial(User.Stage))
        {
            if (placement.Length == 0) placement = USUAL_PLACEMENT;
            AnalyticsManager.Instance.AdEvent?.CallAd(EAdType.Interstitial, placement);
            ShowInterstitial(callback, placement, waitUntilLoaded: true);
            return;
        }

        if (!IsInterstitialReady()) LoadInterstitial();
        callback(false);
    }

    private static bool MayCome(int stage)
    {
        if (RemoteConfig.IS_ON.RemoteConfigAsInt() == 0)
        {
            Printer.Log("CheckInterstitial", "Is turned off.");
            return false;
        }

        if (stage < RemoteConfig.IS_START_LV.RemoteConfigAsInt())
        {
            Printer.Log("CheckInterstitial", $"stage {stage} is too early");
            return false;
        }

        return IsFirstInterstitial || IsIntervalOver;
    }
}
