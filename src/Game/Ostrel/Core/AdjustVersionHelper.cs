using Engine;
using Ostrel.Analytics.DeviceInfo;
using Ostrel.BuildTools;
using Services.Attribution;

namespace Ostrel.Core;

/// <summary>Learns which campaign brought the player, and tells whoever wants to know.</summary>
public static class AdjustVersionHelper
{
    private const string Unattributed = "Unattributed";

    /// <summary>An answer has come in this run.</summary>
    public static bool IsChangedAttribution => Current.IsChanged;

    private static Answer Current => Host.Current.Get<Answer>();

    public static void InitAdjust()
    {
        if (BuildSetting.ADJUST_KEY.Length == 0)
        {
            Host.Current.Log.Info("[Ostrel.App.AdjustVersionHelper.InitAdjust] STOP | Key is null or empty");
            return;
        }

        App.Services.Attribution.Start(BuildSetting.ADJUST_KEY, Learn);
        DeviceInfoManager.SetGoogleAdId(App.Services.Attribution.AdvertisingId);
    }

    public static void RegisterOnChangedAttribution(Action listener) => Current.Changed += listener;

    public static void UnregisterOnChangedAttribution(Action listener) => Current.Changed -= listener;

    private static void Learn(AttributionAnswer answer)
    {
        Current.IsChanged = true;
        DeviceInfoManager.SetAttributionId(answer.DeviceId);
        bool isKnown = answer.Campaign.Length > 0 && answer.Network.Length > 0;
        DeviceInstallationInfo.SetUserAcquisitionChannel(isKnown ? answer.Network : Unattributed, answer.Campaign);
        Current.Tell();
    }

    private sealed class Answer
    {
        public event Action? Changed;

        public bool IsChanged { get; set; }

        public void Tell() => Changed?.Invoke();
    }
}
