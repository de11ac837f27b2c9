/*
 * Feeds frames of known length to the frame rate helper and checks what it tells its listener and
 * writes on its screen line.
 */
using Engine;
using Ostrel.Util;

namespace Game.Tests.Ostrel.Util;

public sealed class FrameHelperTests : IDisposable
{
    private readonly Host _host = TestHost.Start();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void The_slow_start_counts_for_nothing_and_every_whole_frame_of_change_is_told()
    {
        var told = new List<double>();
        var helper = FrameHelper.Instance;
        helper.AddOnChangeFrameListener(average => told.Add(Math.Round(average, 2)));
        helper.Init(useAvg: true, avgCount: 2);
        foreach (double seconds in new[] { 2, 0.1, 0.1, 0.1, 0.05 }) _host.Step(seconds);
        // The two-second frame is left out. The others run at 10, 10, 10 and 20 per second; the
        // mean of the last two stays 10, told once, then becomes 15.
        Assert.Equal([10, 15], told);
        var line = ScreenLogPrinter.Instance.GetPrinterHandler("FPS");
        Assert.Equal("MIN: 10,  MAX: 20,  AVG: 15", line.Log);

        helper.Visible = false;
        _host.Step(0.1);
        Assert.Equal("", line.Log);
    }
}
