using System.Globalization;

namespace Balance;

/// <summary>One row for each kind of player in a stage: how his matches went, from all their reports.</summary>
internal static class MatchTable
{
    private const float FirstThird = 1 / 3f;
    private const float SecondThird = 2 / 3f;

    public static readonly string Head = string.Join(
        Environment.NewLine,
        "                how it ended      boss passed       level at the end         arena grew       of the ends    level after each quarter   first  first         seen small     seen grown    place at the",
        "stage player    won  duel death   by at (quartiles)  low  mid high (boss)    by at (quartiles) middle twice  (strongest rival)          bite   kill  kills   heads  sky    heads  sky    end (quartiles)");

    public static string Row(int stage, string player, MatchReport[] reports)
    {
        var notes = reports.Select(report => report.Notes).ToArray();
        // Who dies early gives the arena no chance to grow.
        var ends = reports.Where(report => report.End != EEnd.Died).Select(report => report.Notes.Growths).ToArray();
        return string.Join(
            "  ",
            Say($"{stage,3}   {player,-8}{Share(EEnd.Won),5:P0} {Share(EEnd.LostDuel),5:P0} {Share(EEnd.Died),5:P0}"),
            Moments(notes.Select(note => note.BossPassed)),
            Say($"{Quartiles(reports.Select(report => report.Level), 4)} ({reports[0].BossLevel,4})"),
            Moments(notes.Select(note => First(note.Growths))),
            Say($" {Part(ends, IsInMiddle),5:P0} {Part(ends, growths => growths.Count > 1),5:P0}"),
            string.Join(" ", Enumerable.Range(0, 3).Select(quarter =>
                $"{MiddleOf(notes, note => note.Levels, quarter),4} ({MiddleOf(notes, note => note.BestRivals, quarter),4})")),
            Say($"{Middle(notes.Select(note => note.FirstBite)),4:F1} {Middle(notes.Select(note => note.FirstKill)),6:F1}"),
            Say($"{reports.Average(report => report.Kills),5:F1}"),
            Seen(notes.Select(note => note.Small)),
            Seen(notes.Select(note => note.Grown)),
            $" {Quartiles(reports.Select(report => report.Place), 3)}");

        static string Say(FormattableString text) => FormattableString.Invariant(text);

        double Share(EEnd end) => reports.Average(report => report.End == end ? 1 : 0);
    }

    private static bool IsInMiddle(IReadOnlyList<float> growths) => First(growths) is >= FirstThird and <= SecondThird;

    private static float? First(IReadOnlyList<float> growths) => growths.Count > 0 ? growths[0] : null;

    private static double Part<T>(T[] all, Func<T, bool> isCounted) => all.Length == 0 ? 0 : (double)all.Count(isCounted) / all.Length;

    private static string Quartiles(IEnumerable<int> values, int width)
    {
        int[] sorted = [.. values.Order()];
        return string.Join(" ", Enumerable.Range(1, 3).Select(quarter => $"{sorted[sorted.Length * quarter / 4]}".PadLeft(width)));
    }

    // How often something came about, and the quartiles of when, in per cent of the time.
    private static string Moments(IEnumerable<float?> shares)
    {
        var all = shares.ToArray();
        float[] seen = [.. all.OfType<float>().Order()];
        string At(int quarter) => seen.Length == 0 ? "-" : $"{100 * seen[seen.Length * quarter / 4]:F0}";
        return string.Create(CultureInfo.InvariantCulture, $"{(double)seen.Length / all.Length,5:P0} {At(1),3} {At(2),3} {At(3),3}");
    }

    private static string Seen(IEnumerable<Views> views)
    {
        var sum = views.Aggregate(default(Views), static (a, b) => a + b);
        return sum.Looks == 0
            ? "    -      -"
            : string.Create(CultureInfo.InvariantCulture, $"{(double)sum.Heads / sum.Looks,5:F2} {(double)sum.Empty / sum.Looks,6:P1}");
    }

    private static int? MiddleOf(MatchNotes[] notes, Func<MatchNotes, IReadOnlyList<int>> course, int quarter)
    {
        int[] there = [.. notes.Select(course).Where(levels => levels.Count > quarter).Select(levels => levels[quarter]).Order()];
        return there.Length == 0 ? null : there[there.Length / 2];
    }

    // Whoever never came to it counts as later than all others.
    private static T? Middle<T>(IEnumerable<T?> values)
        where T : struct
    {
        var sorted = values.OrderBy(value => value is null).ThenBy(value => value).ToArray();
        return sorted.Length == 0 ? null : sorted[sorted.Length / 2];
    }
}
