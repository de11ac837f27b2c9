/*
 * Prints a cell's matches as a course over time, one column for each ten seconds and one row for
 * each measure. Steps cuts the looks into these columns, and a match drops out of those in which
 * it has no look, so later figures rest on fewer matches.
 */
using static Balance.Figures;

namespace Balance;

/// <summary>What players saw in each ten seconds of their matches.</summary>
internal static class CourseTable
{
    private const int Step = 10; // seconds
    private const int TitleWidth = 14;
    private const int Width = 6;

    public static void Print(Cell cell)
    {
        Look[][][] steps = [.. Steps(cell)];
        Print("  until second", steps.Select(static (_, i) => Write($"{(i + 1) * Step}")));
        Print("  matches", steps.Select(static matches => Write($"{matches.Length}")));
        foreach (var measure in Measure.All.Append(Measure.BestRival)) Print($"  {measure.Title}", steps.Select(measure.Tell));
    }

    // Of each match that lasted so long.
    private static IEnumerable<Look[][]> Steps(Cell cell)
    {
        for (int start = 0; ; start += Step)
        {
            // A look at exactly second 10 belongs to the second column, not the first.
            Look[][] matches = [.. cell.Notes
                .Select(notes => notes.Looks.Where(look => look.Time >= start && look.Time < start + Step).ToArray())
                .Where(static looks => looks.Length > 0)];
            // The endless loop stops here, at the first step in which no match has a look.
            if (matches.Length == 0) yield break;
            yield return matches;
        }
    }

    private static void Print(string title, IEnumerable<string> values) =>
        Console.WriteLine(title.PadRight(TitleWidth) + string.Concat(values.Select(static value => value.PadLeft(Width))));
}
