using System.Collections;
using Engine;
using Ostrel.BuildTools;

namespace Ostrel.Core;

/// <summary>Tells the makers once that somebody tried a development build for ten minutes.</summary>
public static class PlaytimeReport
{
    private const float Duration = 600; // seconds

    public static IEnumerator Co_Send()
    {
        if (BuildSetting.TEST_LOG_URL.Length == 0) yield break;
        for (float elapsed = 0; elapsed < Duration; elapsed += Host.Current.Clock.DeltaTime) yield return null;
        Send($"{BuildSetting.TEST_LOG_URL}/{PathOf(BuildSetting.ProductName, BuildSetting.Version)}", Host.Current.Log);
    }

    /// <summary>Where a version's reports stand. Dots would mean something else there.</summary>
    public static string PathOf(string product, string version) =>
        $"test_log/{product.Replace('.', '_')}/desktop/{string.Join('_', version.Split('.').Take(3))}.json";

    private static async void Send(string address, Log log)
    {
        try
        {
            using var client = new HttpClient();
            using var answer = await client.PutAsync(address, new StringContent("1")).ConfigureAwait(false);
        }
        catch (Exception e) when (e is HttpRequestException or TaskCanceledException or InvalidOperationException or UriFormatException)
        {
            log.Warning($"[Ostrel.PlaytimeReport.Send] {e.Message}");
        }
    }
}
