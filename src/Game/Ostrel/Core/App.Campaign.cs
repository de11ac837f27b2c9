/*
 * Sets the campaign's name and id as user properties. ReportCampaign does so at once if the
 * attribution has already changed, and otherwise registers for the change.
 */
using Ostrel.Analytics.DeviceInfo;

namespace Ostrel.Core;

/// <summary>Tells the analytics service which campaign brought the player.</summary>
public sealed partial class App
{
    /// <summary>What stands in the last brackets of a campaign's name; empty without any.</summary>
    public static string CampaignIdOf(string campaign)
    {
        // "Summer (EU) (1234)" gives "1234". A missing bracket, or a last ")" before the last "(",
        // gives an empty text.
        int begin = campaign.LastIndexOf('('), end = campaign.LastIndexOf(')');
        return begin >= 0 && end > begin ? campaign[(begin + 1)..end] : "";
    }

    private void ReportCampaign()
    {
        if (AdjustVersionHelper.IsChangedAttribution) AppendCampaign();
        else AdjustVersionHelper.RegisterOnChangedAttribution(AppendCampaignOnce);
    }

    private void AppendCampaignOnce()
    {
        // Unregistering first keeps a later change from reporting again.
        AdjustVersionHelper.UnregisterOnChangedAttribution(AppendCampaignOnce);
        AppendCampaign();
    }

    private void AppendCampaign()
    {
        string name = DeviceInstallationInfo.UserAcquisitionCampaign;
        if (name.Length == 0)
        {
            Host.Log.Info("[Ostrel.App.AppendCampaign] STOP | name is null or empty");
            return;
        }

        _services.Analytics.SetUserProperty("campaign_name", name);
        // A name without an id is still reported; only the id is left out.
        if (CampaignIdOf(name) is { Length: > 0 } id) _services.Analytics.SetUserProperty("campaign_id", id);
        else Host.Log.Info("[Ostrel.App.AppendCampaign] STOP | not found id.");
    }
}
