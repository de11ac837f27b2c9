using Engine;
using Ostrel.BuildTools;

namespace Ostrel.Analytics.DeviceInfo;

/// <summary>By what the services outside tell this computer from others.</summary>
public static class DeviceInfoManager
{
    private const string Unknown = "Unknown";

    /// <summary>Two letters; empty before the answer, and "Unknown" without one.</summary>
    public static string CountryCode => Current.Data.CountryCode;

    public static string DeviceId => Current.Data.DeviceId;

    public static string OperatingSystem => Current.Data.OperatingSystem;

    /// <summary>The computer's id for advertisers; empty where there is none.</summary>
    public static string GoogleAdId => Current.Data.GoogleAdId;

    /// <summary>The attribution service's id of this computer.</summary>
    public static string AttributionId => Current.Data.AttributionId;

    public static string BuildVersion => BuildSetting.Version;

    private static Record Current => Host.Current.Get<Record>();

    /// <param name="callback">Comes once: when the country is known, or nobody can tell it.</param>
    public static void Initialize(Action callback)
    {
        var (record, device) = (Current, Host.Current.Device);
        if (DeviceId.Length == 0) record.Data = record.Data with { DeviceId = device.UniqueId };
        if (OperatingSystem.Length == 0) record.Data = record.Data with { OperatingSystem = device.OperatingSystem };
        if (!CountryLookup.IsCountry(CountryCode))
        {
            if (BuildSetting.IP_INFO_URL.Length > 0)
            {
                record.Save();
                CountryLookup.Start(BuildSetting.IP_INFO_URL, code => Learn(code, callback));
                return;
            }

            record.Data = record.Data with { CountryCode = Unknown };
        }

        record.Save();
        callback();
    }

    public static void SetGoogleAdId(string id)
    {
        Current.Data = Current.Data with { GoogleAdId = id };
        Current.Save();
    }

    /// <summary>An empty one changes nothing.</summary>
    public static void SetAttributionId(string id)
    {
        if (id.Length == 0) return;
        Current.Data = Current.Data with { AttributionId = id };
        Current.Save();
    }

    /// <summary>Whether purchases in this version count.</summary>
    public static bool IsVaildBuildVersion() => BuildSetting.IS_DEV || IsSold(BuildVersion);

    /// <summary>In-between versions are for trying out: of a sold one the second and third number are 0.</summary>
    public static bool IsSold(string version) => version.Split('.') is [_, "0", "0"];

    private static void Learn(string? code, Action callback)
    {
        // The next start asks again.
        Current.Data = Current.Data with { CountryCode = code ?? Unknown };
        if (code is not null)
        {
            Current.Save();
            Host.Current.Log.Info($"Country code fetched and saved: {code}");
        }

        callback();
    }

    internal sealed record DeviceInfoData
    {
        public string CountryCode { get; init; } = "";

        public string DeviceId { get; init; } = "";

        public string OperatingSystem { get; init; } = "";

        public string GoogleAdId { get; init; } = "";

        public string AttributionId { get; init; } = "";
    }

    private sealed class Record
    {
        private readonly PlainFile<DeviceInfoData> _file = new("device_info.json", "device info");

        public Record() => Data = _file.Load();

        public DeviceInfoData Data { get; set; }

        public void Save() => _file.Save(Data);
    }
}
