using System.Collections;
using Ostrel.BuildTools;
using Ostrel.Core.DevTester;
using Ostrel.Util;

namespace Ostrel.Core;

/// <summary>Tells the makers once that somebody tried a development build for ten minutes.</summary>
public static class PlaytimeReport
{
    private const float Duration = 600; // seconds

    private static readonly LogClassPrinter Printer = new("PlaytimeReport", "#ff5588");

    public static IEnumerator Co_Send()
    {
        if (BuildSetting.TEST_LOG_URL.Length == 0) yield break;
        yield return CoroutineUtil.WaitForSeconds(Duration);
        string address = $"{BuildSetting.TEST_LOG_URL}/{PathOf(BuildSetting.ProductName, BuildSetting.Version)}";
        yield return WebUtil.Co_Send(HttpMethod.Put, address, WebUtil.Json("1"), static answer =>
        {
            if (!answer.IsSuccess) Printer.Warning("Send", answer.Error);
        });
    }

    /// <summary>Where a version's reports stand. Dots would mean something else there.</summary>
    public static string PathOf(string product, string version) =>
        $"test_log/{DevTesterManager.DotToUnderScope(product)}/desktop/{string.Join('_', version.Split('.').Take(3))}.json";
}
