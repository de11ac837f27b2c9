/*
 * Turns the figures of a run into a report, logs it, sends it and writes it to a file.
 * RunPlayModeTests calls MakeReport and Co_Send about once a minute and once more at the end, when
 * Save follows. The graphs aren't emptied between reports, so each report covers the run from its
 * start.
 */
using System.Collections;
using System.Globalization;
using System.Runtime.InteropServices;
using System.Text.Json;
using Engine;
using Ostrel.BuildTools;

namespace Ostrel.Util.TestLab;

/// <summary>What becomes of the figures.</summary>
public sealed partial class TestLabManager
{
    /// <summary>
    /// Each of these, the space included, becomes an underscore: "My Game [dev]" turns into
    /// My_Game__dev_ and 1.2.3 into 1_2_3.
    /// </summary>
    private const string Forbidden = ".# $[]/";

    private static readonly JsonSerializerOptions Indented = new() { WriteIndented = true };

    /// <summary>Where the reports are kept, dots and brackets mean something else.</summary>
    public static string Sanitize(string text) => string.Concat(text.Select(static c => Forbidden.Contains(c) ? '_' : c));

    /// <summary>
    /// Logs the report as well as making it. For the last one the caller sets Completed and the
    /// planned duration afterwards, neither of which Tell prints. The average memory is formatted
    /// with the invariant culture, so it has a decimal point in every locale.
    /// </summary>
    private TestMetrics MakeReport(TestGraphs graphs, double sinceStartup)
    {
        var report = new TestMetrics
        {
            PackageName = Sanitize(BuildSetting.ProductName),
            GameVersion = Sanitize(BuildSetting.Version),
            DeviceModel = Sanitize(Host.Device.Model),
            DeviceName = Environment.MachineName,
            OperatingSystem = Host.Device.OperatingSystem,
            SystemMemorySize = $"{Host.Device.Memory} MB",
            ProcessorType = $"{RuntimeInformation.ProcessArchitecture}, {Environment.ProcessorCount} cores",
            AvgFps = graphs.AverageRate,
            DroppedFrames = graphs.DroppedFrames,
            DurationSeconds = graphs.Elapsed,
            SinceStartup = sinceStartup,
            AvgAllocated = string.Create(CultureInfo.InvariantCulture, $"{graphs.AverageMemory:F2} MB"),
            GraphFps = graphs.Rates,
            GraphAllocatedDevice = graphs.All,
            GraphAllocatedEngine = graphs.Objects,
            GraphAllocatedNative = graphs.Others,
        };
        Tell(report);
        return report;
    }

    private void Tell(TestMetrics report)
    {
        Host.Log.Info($"[TestLab] Package Name: {report.PackageName}");
        Host.Log.Info($"[TestLab] Game Version: {report.GameVersion}");
        Host.Log.Info($"[TestLab] Device Model: {report.DeviceModel}");
        Host.Log.Info($"[TestLab] Device Name: {report.DeviceName}");
        Host.Log.Info($"[TestLab] Operating System: {report.OperatingSystem}");
        Host.Log.Info($"[TestLab] System Memory: {report.SystemMemorySize}");
        Host.Log.Info($"[TestLab] Processor Type: {report.ProcessorType}");
        Host.Log.Info($"[TestLab] Initial loading time: {report.SinceStartup:F2}");
        Host.Log.Info($"[TestLab] Average FPS: {report.AvgFps:F2}");
        // The 15 repeats SlowRate in TestGraphs; change both together.
        Host.Log.Info($"[TestLab] FPS drops (below 15FPS): {report.DroppedFrames}");
        Host.Log.Info($"[TestLab] Average Allocated Memory: {report.AvgAllocated}");
        Host.Log.Info($"[TestLab] Graph FPS: {report.GraphFps}");
        Host.Log.Info($"[TestLab] Graph Allocated Device: {report.GraphAllocatedDevice}");
        Host.Log.Info($"[TestLab] Graph Allocated Native: {report.GraphAllocatedNative}");
        Host.Log.Info($"[TestLab] Graph Allocated Engine: {report.GraphAllocatedEngine}");
    }

    /// <summary>
    /// RunPlayModeTests yields on this inside its measuring loop, so frames that pass during the
    /// sending aren't added to the graphs.
    /// </summary>
    private IEnumerator Co_Send(TestMetrics report)
    {
        string address = BuildSetting.TEST_LAB_URL;
        // Without an address nothing is sent, but MakeReport has already logged the figures.
        if (address.Length == 0) yield break;
        string json = JsonSerializer.Serialize(report);
        Host.Log.Info($"[TestLab] Sending metrics to server: {json}");
        Host.Log.Info($"[TestLab] URL: {address}");
        // The callback only logs, so the caller isn't told whether the report arrived and the run
        // goes on either way.
        yield return WebUtil.Co_Send(HttpMethod.Post, address, WebUtil.Json(json), answer =>
        {
            if (answer.IsSuccess)
            {
                Host.Log.Info("[TestLab] Successfully sent performance data to server.");
                Host.Log.Info($"[TestLab] Server Response: {answer.Text}");
                return;
            }

            Host.Log.Error($"[TestLab] Failed to send metrics to server: {answer.Error}");
            Host.Log.Error($"[TestLab] Response Code: {answer.Status}");
            Host.Log.Error($"[TestLab] Response Text: {answer.Text}");
        });
    }

    private void Save(TestMetrics report, string path)
    {
        if (path.Length == 0)
        {
            Host.Log.Info("[TestLab] No output path provided; skipping write");
            return;
        }

        // Caught so that RunPlayModeTests still reaches Host.Quit after a malformed path, a
        // missing folder or a refused write; exceptions of other kinds pass through.
        try
        {
#pragma warning disable RS0030 // A file of whoever measures, not of the player.
            // Replaces a file that is already there. Indented for reading, unlike the compact JSON
            // that Co_Send posts.
            File.WriteAllText(path, JsonSerializer.Serialize(report, Indented));
#pragma warning restore RS0030
            Host.Log.Info("TestLab output write success: True");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException or NotSupportedException)
        {
            Host.Log.Error($"[TestLab] Failed writing metrics: {e.Message}");
        }
    }
}
