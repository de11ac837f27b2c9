/*
 * Checks a measuring run from its start to the report in a file, and on its own the counting of
 * frames and memory. The first test lets the game play in steps of a tenth of a second until it
 * quits; the second feeds made-up frame times and memory sizes to the graphs.
 */
using System.Text.Json;
using Coilrun;
using Ostrel.Ads;
using Ostrel.Util.TestLab;
using Services;

namespace Game.Tests.Ostrel.Util.TestLab;

/// <summary>A run that measures the game while it plays by itself.</summary>
public sealed class TestLabTests : IDisposable
{
    private readonly string _file = Path.GetTempFileName();

    public void Dispose() => File.Delete(_file);

    [Fact]
    public void A_run_without_ads_ends_with_a_report_of_every_second()
    {
        using var host = TestHost.Start();
        Boot.Start(new OutsideServices());
        var manager = TestLabManager.Instance;
        manager.StartTestLab(_file, 0);
        manager.IsRunning = true;
        host.Run(30);
        bool? isShown = null;
        AdManager.ShowInterstitial(shown => isShown = shown, "test", waitUntilLoaded: true);
        // The answer is there when the call returns, although it was told to wait for an ad.
        Assert.False(isShown);
        // With the 30 seconds above this allows 310, a little more than the run's 300, and ends
        // the loop if the game never quits.
        for (int frame = 0; frame < 10 * 280 && !host.HasQuit; frame++) host.Step(0.1);

        Assert.True(host.HasQuit);
        var report = JsonSerializer.Deserialize<TestMetrics>(File.ReadAllText(_file))!;
        Assert.Equal((true, 300), (report.Completed, report.DurationSeconds));
        Assert.InRange(report.GraphFps.Split(',').Length, 298, 300);
        Assert.EndsWith(",10,10", report.GraphFps);
    }

    [Fact]
    public void Slow_frames_are_counted_and_each_second_has_a_figure()
    {
        // Shifting by 20 turns megabytes into bytes; the graphs give megabytes again, and the
        // others are 200 - 50 = 150.
        var graphs = new TestGraphs(static () => (200 << 20, 50 << 20));
        for (int i = 0; i < 8; i++) graphs.AddFrame(0.25);
        graphs.AddFrame(0);
        // The eight frames of a quarter second count as dropped, the one without length doesn't.
        Assert.Equal((8, "4,2503", 200), (graphs.DroppedFrames, graphs.Rates, graphs.AverageMemory));
        Assert.Equal(("200,200", "50,50", "150,150"), (graphs.All, graphs.Objects, graphs.Others));
    }
}
