using System.Collections;
using Engine;
using Ostrel.BuildTools;
using Ostrel.Util;

namespace Ostrel.Core.DevTester;

/// <summary>
/// Knows who tries out a development build, and reports how long. The makers' database tells the name that belongs to this device;
/// who isn't in it yet is led to a page that enters him.
/// </summary>
public static class DevTesterManager
{
    private const string Unknown = "Unknown";
    private const int PlayTimeInterval = 10; // seconds

    internal static readonly LogClassPrinter Printer = new("DevTester", "#ff5588");

    public static bool IsInitialized => Host.Current.Get<Tester>().IsInitialized;

    /// <summary>Stands for this device. Phones have an id for ads; here it is made of the device's own.</summary>
    public static string AdId => GenerateAdIdFromDeviceId(DeviceId);

    public static string DisplayName => Host.Current.Get<Tester>().DisplayName;

    public static string BundleId => BuildSetting.ProductName;

    public static string AppVersion => BuildSetting.Version;

    public static string DeviceId => Host.Current.Device.UniqueId;

    private static string DeviceUrl =>
        $"{BuildSetting.TESTER_URL}/devices/{WebUtil.Escape(DeviceId)}/{WebUtil.Escape(DotToUnderScope(BundleId))}";

    /// <param name="doneCallback">Called exactly once, when it is known who plays, or that nobody can tell.</param>
    public static void Init(Action doneCallback)
    {
        var log = Printer.GetFuncPrinter("Init");
        if (!BuildSetting.IS_DEV) log.Stop("Not in dev mode. Skip DevTesterManager");
        else if (IsInitialized) log.Stop("Already initialized");
        else if (BuildSetting.TESTER_URL.Length == 0) log.Stop("There is no database of testers");
        else if (App.Coroutine(Co_Init(doneCallback)) is not null) return;
        doneCallback();
    }

    /// <summary>The names in the database have no dots.</summary>
    public static string DotToUnderScope(string bundleId) => bundleId.Replace('.', '_');

    /// <summary>The same for the same device, in the usual form of such an id.</summary>
    public static string GenerateAdIdFromDeviceId(string deviceId) => Guid.ParseExact(deviceId.Md5Sum(), "N").ToString();

    private static IEnumerator Co_Init(Action doneCallback)
    {
        var log = Printer.GetFuncPrinter("Co_Init");
        log.Begin();
        log.Proc("FindDisplayName");
        bool isRegistered = true;
        yield return Co_FindDisplayName(isKnown => isRegistered = isKnown);
        if (!isRegistered)
        {
            log.Proc("CallWebApp");
            CallWebApp();
            yield return null;
            log.Proc("FindDisplayName. Retry");
            yield return Co_FindDisplayName(static _ => { });
        }

        App.Coroutine(Co_UpdatePlayTime());
        Host.Current.Get<Tester>().IsInitialized = true;
        log.End();
        doneCallback();
    }

    /// <param name="done">Told false only when the database says that it doesn't know this device.</param>
    private static IEnumerator Co_FindDisplayName(Action<bool> done)
    {
        var answer = new WebAnswer(0, "", "");
        yield return WebUtil.Co_Send(HttpMethod.Get, $"{DeviceUrl}/displayName.json", null, sent => answer = sent);
        Printer.Log("FindDisplayName", $"Response: {answer.Status} {answer.Error},  result: {answer.Text}");
        bool isMissing = answer.IsSuccess && IsNothing(answer.Text);
        if (answer.IsSuccess && !isMissing && answer.Text.Length > 0) Host.Current.Get<Tester>().DisplayName = answer.Text;
        done(!isMissing);
    }

    private static void CallWebApp()
    {
        if (BuildSetting.TESTER_PAGE_URL.Length == 0) return;
        string address = $"{BuildSetting.TESTER_PAGE_URL}?bundleId={WebUtil.Escape(BundleId)}&adId={AdId}&deviceId={WebUtil.Escape(DeviceId)}";
        Printer.Log("CallWebApp", $"Call web app: {address}");
        Host.Current.Device.OpenLink(address);
    }

    private static IEnumerator Co_UpdatePlayTime()
    {
        PlayTimeCounter[] counters =
        [
            new("version", $"{DeviceUrl}/playTime/{WebUtil.Escape(DotToUnderScope(AppVersion))}.json"),
            new("total", $"{DeviceUrl}/playTime/total.json"),
        ];
        foreach (var counter in counters) yield return counter.Co_Read();
        while (true)
        {
            yield return CoroutineUtil.WaitForSeconds(PlayTimeInterval);
            foreach (var counter in counters) yield return counter.Co_Add(PlayTimeInterval);
        }
    }

    /// <summary>The database's word for what it doesn't have.</summary>
    internal static bool IsNothing(string text) => text.Trim() == "null";

    private sealed class Tester
    {
        public bool IsInitialized { get; set; }

        public string DisplayName { get; set; } = Unknown;
    }
}
