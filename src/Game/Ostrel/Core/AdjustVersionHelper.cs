using Engine;
using Ostrel.BuildTools;

namespace Ostrel.Core;

/// <summary>Learns which campaign brought the player, and tells whoever wants to know.</summary>
public static class AdjustVersionHelper
{
    private const string Unattributed = "Unattributed";

    /// <summary>An answer has come in this run.</summary>
    public static bool IsChangedAttribution => Current.IsChanged;

    /// <summary>The network, or "Unattributed" for a player who came by himself.</summary>
    public static string Channel => Current.Channel;

    private static Answer Current => Host.Current.Get<Answer>();

    public static void InitAdjust()
    {
        if (BuildSetting.ADJUST_KEY.Length == 0)
        {
            Host.Current.Log.Info("[Ostrel.App.AdjustVersionHelper.InitAdjust] STOP | Key is null or empty");
            return;
        }

        App.Services.Attribution.Start(BuildSetting.ADJUST_KEY, static answer =>
        {
            var (network, campaign) = (answer.Network, answer.Campaign);
            Current.IsChanged = true;
            Current.Channel = campaign.Length == 0 || network.Length == 0 ? Unattributed : network;
            if (campaign.Length > 0) App.Services.Analytics.SetUserProperty("campaign_name", campaign);
            if (CampaignIdOf(campaign) is { Length: > 0 } id) App.Services.Analytics.SetUserProperty("campaign_id", id);
            Current.Tell();
        });
    }

    /// <summary>What stands in the last brackets of a campaign's name; empty without any.</summary>
    public static string CampaignIdOf(string campaign)
    {
        int begin = campaign.LastIndexOf('('), end = campaign.LastIndexOf(')');
        return begin >= 0 && end > begin ? campaign[(begin + 1)..end] : "";
    }

    public static void RegisterOnChangedAttribution(Action listener) => Current.Changed += listener;

    public static void UnregisterOnChangedAttribution(Action listener) => Current.Changed -= listener;

    private sealed class Answer
    {
        public event Action? Changed;

        public bool IsChanged { get; set; }

        public string Channel { get; set; } = Unattributed;

        public void Tell() => Changed?.Invoke();
    }
}
