/*
 * Turns frame times into running totals and into samples of frame rate and memory, one for each
 * second. AddFrame takes one frame at a time and decides when Sample appends to all four lists,
 * which therefore stay equally long; the string properties join them with commas.
 */
namespace Ostrel.Util.TestLab;

/// <summary>The frames of a test run, summed up each second.</summary>
/// <param name="readMemory">What the program has in memory, and what its objects take of it; in bytes.</param>
internal sealed class TestGraphs(Func<(long All, long Objects)> readMemory)
{
    private const double ShortestFrame = 0.0001; // seconds
    private const double SlowRate = 15; // frames a second
    private const int Megabyte = 1 << 20;

    private readonly List<long> _rates = [];
    private readonly List<long> _all = [];
    private readonly List<long> _objects = [];
    private readonly List<long> _others = [];
    private int _frames;
    private double _lastSample;
    private double _rateSum;
    private int _rateCount;

    /// <summary>In seconds.</summary>
    public double Elapsed { get; private set; }

    public double AverageRate { get; private set; }

    public int DroppedFrames { get; private set; }

    public string Rates => Join(_rates);

    public string All => Join(_all);

    public string Objects => Join(_objects);

    public string Others => Join(_others);

    public double AverageMemory => AverageOf(_objects) + AverageOf(_others);

    public void AddFrame(double seconds)
    {
        double rate = 1 / Math.Max(seconds, ShortestFrame);
        _frames++;
        // A running mean of the rates, not frames by time: frames of 0.1 and 0.02 seconds give 10,
        // then 10 + (50 - 10) / 2 = 30.
        AverageRate += (rate - AverageRate) / _frames;
        if (rate < SlowRate) DroppedFrames++;
        _rateSum += rate;
        _rateCount++;
        if (Elapsed - _lastSample >= 1) Sample();
        Elapsed += seconds;
    }

    private static string Join(List<long> graph) => string.Join(',', graph);

    private static double AverageOf(List<long> graph) => graph.Count == 0 ? 0 : graph.Average();

    private void Sample()
    {
        _rates.Add((long)Math.Round(_rateSum / _rateCount));
        var (all, objects) = readMemory();
        _all.Add(all / Megabyte);
        // Rounded, while the other two are cut: 10.9 MB with 2.6 of objects gives 10, 3 and 8.
        _objects.Add((long)Math.Round((double)objects / Megabyte));
        _others.Add(Math.Max(0, all - objects) / Megabyte);
        // Goes up by one instead of to Elapsed, so the marks stay on whole seconds; after a frame
        // of 3 seconds the next frames sample one by one until the marks have caught up.
        _lastSample++;
        (_rateSum, _rateCount) = (0, 0);
    }
}
