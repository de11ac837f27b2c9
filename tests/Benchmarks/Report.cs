/*
 * Prints rows in columns of fixed width: 42 characters for the name, 14 for a figure and 8 for
 * bytes, which the header in Program has to match.
 */
namespace Benchmarks;

/// <summary>The lines that are printed: a name, then a figure for each arena.</summary>
internal static class Report
{
    public static void Show(string name, params List<Measurement> all)
    {
        string times = string.Concat(all.Select(static one => $"{one.Milliseconds,14:F4}"));
        // One byte figure stands for all columns, the largest of them.
        Console.WriteLine($"{name,-42}{times}{all.Max(static one => one.Bytes),8}");
    }

    /// <summary>
    /// Pairs entries by position. A divisor that was cut to zero prints as infinity or not a number
    /// and doesn't throw.
    /// </summary>
    public static void ShowRatio(string name, List<Measurement> all, List<Measurement> against) =>
        Show(name, "F3", [.. all.Zip(against, (a, b) => a.Milliseconds / b.Milliseconds)]);

    public static void Show(string name, string format, params ReadOnlySpan<double> figures)
    {
        Console.Write($"{name,-42}");
        foreach (double one in figures) Console.Write(one.ToString(format).PadLeft(14));
        Console.WriteLine();
    }
}
