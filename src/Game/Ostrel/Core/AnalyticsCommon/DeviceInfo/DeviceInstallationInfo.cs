using System.Text.RegularExpressions;
using Engine;

namespace Ostrel.Analytics.DeviceInfo;

/// <summary>Since when, on which days, and by whose word this game is played here. All days are in UTC.</summary>
public static partial class DeviceInstallationInfo
{
    /// <summary>The network that the player came from.</summary>
    public static string UserAcquisitionChannel => Current.Data.UserAcquisitionChannel;

    /// <summary>The network's campaign.</summary>
    public static string UserAcquisitionCampaign => Current.Data.UserCampaign;

    /// <summary>The first start.</summary>
    public static DateTime InstallationDate => Current.Data.InstallationDate;

    private static Record Current => Host.Current.Get<Record>();

    private static DateOnly Today => DateOnly.FromDateTime(Host.Current.Clock.UtcNow);

    public static void RecordAccessDate()
    {
        var data = Current.Data;
        if (!data.AccessedDates.Contains(Today)) Current.Save(data with { AccessedDates = [.. data.AccessedDates, Today] });
    }

    public static int GetDaysSinceInstallation() => Today.DayNumber - DateOnly.FromDateTime(InstallationDate).DayNumber;

    /// <summary>Days with a start, without the first one.</summary>
    public static int GetActiveDaysCount() => Current.Data.AccessedDates.Count - 1;

    /// <summary>The first answer counts: what is known already stays.</summary>
    public static void SetUserAcquisitionChannel(string channel, string campaign)
    {
        var known = Current.Data;
        var learned = known with
        {
            UserAcquisitionChannel = known.UserAcquisitionChannel is "" or "Unknown" ? channel : known.UserAcquisitionChannel,
            UserCampaign = known.UserCampaign.Length == 0 ? campaign : known.UserCampaign,
        };
        if (learned != known) Current.Save(learned);
    }

    /// <summary>Older files have both in one text: the network, a blank, and a campaign with an underscore in it.</summary>
    [GeneratedRegex(@"^(?<Platform>.+?)\s+(?=\S*?_[^ ]+\s*)(?<Detail>.+)$")]
    private static partial Regex ChannelWithCampaign();

    internal sealed record DeviceInstallationInfoData
    {
        public string UserAcquisitionChannel { get; init; } = "";

        public string UserCampaign { get; init; } = "";

        public DateTime InstallationDate { get; init; }

        public IReadOnlyList<DateOnly> AccessedDates { get; init; } = [];
    }

    private sealed class Record
    {
        private readonly PlainFile<DeviceInstallationInfoData> _file =
            new("device_installation_info.json", "device installation info");

        public Record()
        {
            Data = _file.Load();
            if (Data.UserCampaign.Length == 0) Data = Part(Data);
            if (Data.InstallationDate == default) Save(Data with { InstallationDate = Host.Current.Clock.UtcNow });
        }

        public DeviceInstallationInfoData Data { get; private set; }

        public void Save(DeviceInstallationInfoData data)
        {
            Data = data;
            _file.Save(data);
        }

        private static DeviceInstallationInfoData Part(DeviceInstallationInfoData old)
        {
            var both = ChannelWithCampaign().Match(old.UserAcquisitionChannel);
            return both.Success
                ? old with { UserAcquisitionChannel = both.Groups["Platform"].Value, UserCampaign = both.Groups["Detail"].Value }
                : old;
        }
    }
}
