/*
 * Starts the attribution service if a key is set, and passes its answer on to DeviceInfoManager
 * and DeviceInstallationInfo. Learn is the callback handed over at the start: it stores the parts
 * of the answer first and calls the listeners last, so they find everything in place. The flag and
 * the listeners share one Answer object, got from the current host. Whoever registers after an
 * answer isn't told of it and has to check IsChangedAttribution.
 */
using System.Globalization;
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

        App.Services.Attribution.Start(BuildSetting.ADJUST_KEY, ReadSecret(BuildSetting.ADJUST_SECRET), Learn);
        DeviceInfoManager.SetGoogleAdId(App.Services.Attribution.AdvertisingId);
    }

    public static void RegisterOnChangedAttribution(Action listener) => Current.Changed += listener;

    public static void UnregisterOnChangedAttribution(Action listener) => Current.Changed -= listener;

    /// <summary>Of five numbers with commas between them, in brackets or without; none for anything else.</summary>
    internal static AppSecret? ReadSecret(string text)
    {
        string[] parts = text.Replace(" ", "").TrimStart('(').TrimEnd(')').Split(',');
        var numbers = new List<long>();
        foreach (string part in parts)
        {
            if (long.TryParse(part, CultureInfo.InvariantCulture, out long number)) numbers.Add(number);
        }

        // Both checks are needed: "1,x,2,3,4,5" has five numbers but six parts, "1,2,x,4,5" five
        // parts but four numbers. "(1, 2, 3, 4, 5)" gives the id 1 and the info 2 to 5.
        return parts.Length == 5 && numbers is [var id, .. { Count: 4 } info] ? new AppSecret(id, info) : null;
    }

    private static void Learn(AttributionAnswer answer)
    {
        Current.IsChanged = true;
        DeviceInfoManager.SetAttributionId(answer.DeviceId);
        // If either name is empty the channel becomes Unattributed, while the campaign is still
        // passed on as it came.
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
