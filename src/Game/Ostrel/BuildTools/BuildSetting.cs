using System.Text.Json;
using Engine;

namespace Ostrel.BuildTools;

/// <summary>
/// What differs from build to build: switches, addresses and keys. They stand in a file "settings.local.json" beside the content
/// folder, which is never committed, or in the environment ("COILRUN_IS_DEV=1"). An empty one switches its service off.
/// </summary>
public static class BuildSetting
{
    private const string FileName = "settings.local.json";

    /// <summary>A build for developers: all log lines, and their tools. Nothing makes one of what was published.</summary>
#if PUBLISHED
    public static bool IS_DEV => false;
#else
    public static bool IS_DEV => Flag(nameof(IS_DEV));
#endif

    /// <summary>It goes to everybody who tries the game out, not only to its developers.</summary>
    public static bool IS_DeployAll => Flag(nameof(IS_DeployAll));

    public static bool IS_ON_DEBUGLOG_AT_RELEASEMODE => Flag(nameof(IS_ON_DEBUGLOG_AT_RELEASEMODE));

    /// <summary>The game's key at the attribution service.</summary>
    public static string ADJUST_KEY => Text(nameof(ADJUST_KEY));

    /// <summary>What proves there that it is the game: five numbers with commas between them.</summary>
    public static string ADJUST_SECRET => Text(nameof(ADJUST_SECRET));

    /// <summary>The game's number in Apple's store.</summary>
    public static string APPLE_STORE_ID => Text(nameof(APPLE_STORE_ID));

    /// <summary>The game's name in a store, such as "com.studio.game".</summary>
    public static string BundleId => Text(nameof(BundleId));

    /// <summary>The picture of a partner below the studio's own logo on the loading screen, such as "Icons/gift".</summary>
    public static string PartnerLogo => Text(nameof(PartnerLogo));

    /// <summary>The database from which developers load tables.</summary>
    public static string FIREBASE_URL => Text(nameof(FIREBASE_URL));

    /// <summary>Where players write for help.</summary>
    public static string SUPPORT_ADDRESS => Text(nameof(SUPPORT_ADDRESS));

    /// <summary>Where Apple's store takes requests for refunds.</summary>
    public static string APPLE_REFUND_URL => Text(nameof(APPLE_REFUND_URL));

    /// <summary>The page with the terms of service.</summary>
    public static string TERMS_URL => Text(nameof(TERMS_URL));

    /// <summary>The page that says what becomes of a player's data.</summary>
    public static string PRIVACY_URL => Text(nameof(PRIVACY_URL));

    /// <summary>Pages of whoever would look at the web through players' devices: his own, and what he says there of it.</summary>
    public static string WEB_INDEXING_URL => Text(nameof(WEB_INDEXING_URL));

    public static string WEB_INDEXING_PRIVACY_URL => Text(nameof(WEB_INDEXING_PRIVACY_URL));

    public static string WEB_INDEXING_LICENCE_URL => Text(nameof(WEB_INDEXING_LICENCE_URL));

    public static string WEB_INDEXING_LEARN_URL => Text(nameof(WEB_INDEXING_LEARN_URL));

    /// <summary>Tells the country of whoever asks it.</summary>
    public static string IP_INFO_URL => Text(nameof(IP_INFO_URL));

    /// <summary>Where development builds tell that they were tried, or failed.</summary>
    public static string TEST_LOG_URL => Text(nameof(TEST_LOG_URL));

    /// <summary>Gets the figures of test runs.</summary>
    public static string TEST_LAB_URL => Text(nameof(TEST_LAB_URL));

    /// <summary>The database that knows who tries the game out.</summary>
    public static string TESTER_URL => Text(nameof(TESTER_URL));

    /// <summary>The page on which testers enter themselves there.</summary>
    public static string TESTER_PAGE_URL => Text(nameof(TESTER_PAGE_URL));

    /// <summary>The developers' chat, and what lets the game write there.</summary>
    public static string SLACK_URL => Text(nameof(SLACK_URL));

    public static string SLACK_TOKEN => Text(nameof(SLACK_TOKEN));

    /// <summary>The channel there that gets reports.</summary>
    public static string SLACK => Text(nameof(SLACK));

    /// <summary>Who is called there when the game fails.</summary>
    public static string DEVELOPER_ID => Text(nameof(DEVELOPER_ID));

    /// <summary>Who else, with commas between them.</summary>
    public static string[] EX_DEVELOPER_IDS => List(nameof(EX_DEVELOPER_IDS));

    /// <summary>The game's sign in chat and database.</summary>
    public static string CODE => Text(nameof(CODE));

    /// <summary>Devices on which developers are asked for their consent each time.</summary>
    public static string[] CONSENT_TEST_DEVICES => List(nameof(CONSENT_TEST_DEVICES));

    /// <summary>The game's key at the ad network.</summary>
    public static string AD_KEY => Text(nameof(AD_KEY));

    // Without a name of its own each format uses the place that this computer fills; a blank one switches it off.
    public static string INTERSTITIAL_AD_ID => Place(nameof(INTERSTITIAL_AD_ID));

    public static string REWARDED_AD_ID => Place(nameof(REWARDED_AD_ID));

    public static string BANNER_AD_ID => Place(nameof(BANNER_AD_ID));

    public static string MREC_AD_ID => Place(nameof(MREC_AD_ID));

    public static string APPOPEN_AD_ID => Place(nameof(APPOPEN_AD_ID));

    public static string MAX_APPOPEN_AD_ID => Place(nameof(MAX_APPOPEN_AD_ID));

    /// <summary>Places that are asked first, each only for ads above its price.</summary>
    public static string[] BIDFLOOR_INTERSTITIAL_AD_IDS => List(nameof(BIDFLOOR_INTERSTITIAL_AD_IDS));

    public static string[] BIDFLOOR_REWARD_AD_IDS => List(nameof(BIDFLOOR_REWARD_AD_IDS));

    /// <summary>The program's version: three numbers, the last one 0.</summary>
    public static string Version => typeof(BuildSetting).Assembly.GetName().Version!.ToString(3);

    public static string ProductName => "Coilrun";

    /// <summary>From now on this run has no settings: it asks nobody outside, and no service knows of it.</summary>
    public static void ForgetAll() => Host.Current.Get<LocalFile>().IsForgotten = true;

    private static bool Flag(string name) => Text(name) is "1" or "true" or "True";

    private static string Place(string name) => (Find(name) ?? $"local_{name}").Trim();

    private static string[] List(string name) =>
        Text(name).Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    private static string Text(string name) => Find(name) ?? "";

    private static string? Find(string name)
    {
        var file = Host.Current.Get<LocalFile>();
        return file.IsForgotten ? null : Environment.GetEnvironmentVariable($"COILRUN_{name}") ?? file.Values.GetValueOrDefault(name);
    }

    private sealed class LocalFile
    {
        public LocalFile()
        {
            string path = Path.Combine(Host.Current.Content.Folder, "..", FileName);
            if (!File.Exists(path)) return;
            try
            {
                using var json = JsonDocument.Parse(File.ReadAllText(path));
                Values = json.RootElement.EnumerateObject().ToDictionary(value => value.Name, value => value.Value.ToString());
            }
            catch (Exception e)
                when (e is JsonException or IOException or UnauthorizedAccessException or InvalidOperationException
                    or ArgumentException)
            {
                Host.Current.Log.Error($"{FileName}: {e.Message}");
            }
        }

        public Dictionary<string, string> Values { get; } = [];

        public bool IsForgotten { get; set; }
    }
}
