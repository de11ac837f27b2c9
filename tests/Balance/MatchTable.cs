/*
 * Prints a row of figures for each cell under a head of two lines. Groups holds the columns, each
 * with a title and the function that finds its figure. PrintHead and Print both go through it by
 * way of Join, which is why head and rows line up. The helpers build columns that come in sets,
 * such as quartiles, or turn a cell's matches into one text.
 */
using static Balance.Figures;

namespace Balance;

/// <summary>One row for each cell: how its matches went.</summary>
internal static class MatchTable
{
    private const float FirstThird = 1 / 3f;
    private const float SecondThird = 2 / 3f;
    private const float SoonTime = 15; // seconds

    /// <summary>
    /// The order here is the order on the line. A column's title also sets its width, so the spaces
    /// in front of some titles make room for longer values. The figures are only worked out when a
    /// row is printed.
    /// </summary>
    private static readonly (string Title, Column[] Columns)[] Groups =
    [
        ("",
        [
            new("day", static cell => $"{cell.Plan.Day}"),
            new("  stage", static cell => cell.Stages),
            new("  player", static cell => cell.Plan.Player),
        ]),
        ("how it ended",
        [
            new(" won", static cell => Ended(cell, EEnd.Won)),
            new("duel", static cell => Ended(cell, EEnd.LostDuel)),
            new("dead", static cell => Ended(cell, EEnd.Died)),
            new("soon", static cell => Percent(Share(cell.Reports, IsSoonDead))),
        ]),
        ("boss passed", Moments(static note => note.BossPassed)),
        ("level at start, end", [
            new("    ", static cell => $"{At(cell.Notes.Select(static note => note.FirstLevel))}"),
            .. Quartiles(5, static cell => cell.Reports.Select(static report => (double)report.Level)),
            new(" boss", static cell => $"{At(cell.Reports.Select(static report => report.BossLevel))}"),
        ]),
        ("arena grew", Moments(static note => First(note.Growths))),
        // Who dies early gives the arena no chance to grow.
        ("of duels",
        [
            new(" mid", static cell => Percent(Share([.. cell.Duels], static note => IsInMiddle(First(note.Growths))))),
            new("more", static cell => Percent(Share([.. cell.Duels], static note => note.Growths.Count > 1))),
        ]),
        ("level, best rival's, after", [.. Enumerable.Range(0, 3).SelectMany(static quarter => new Column[]
        {
            new($"  {25 * (quarter + 1)}%", cell => LevelAt(cell, quarter, static note => note.Levels)),
            new(" best", cell => LevelAt(cell, quarter, static note => note.BestRivals)),
        })]),
        ("first",
        [
            new("bite", static cell => Middle(cell, static note => note.FirstBite)),
            new("kill", static cell => Middle(cell, static note => note.FirstKill)),
        ]),
        ("", [new("kills", static cell => Write($"{cell.Reports.Average(static report => report.Kills):F1}"))]),
        ("in view", [.. Measure.All.Select(static measure => new Column(measure.Title, cell => measure.Tell(LooksOf(cell.Notes))))]),
        ("at end", [new("best", static cell => Measure.BestRival.Tell(LooksOf(cell.Duels)))]),
        ("sky", [new("small", static cell => Sky(cell, hasGrown: false)), new("grown", static cell => Sky(cell, hasGrown: true))]),
        ("place", Quartiles(2, static cell => cell.Reports.Select(static report => (double)report.Place))),
    ];

    public static void PrintHead()
    {
        // A group is as wide as its titles and the single spaces between them: four titles of 4
        // characters take 4 * 5 - 1 = 19. A group title longer than that would push the later ones
        // out of line.
        var titles = Groups.Select(static group => group.Title.PadRight(group.Columns.Sum(static column => column.Title.Length + 1) - 1));
        Console.WriteLine(string.Join("  ", titles).TrimEnd());
        Console.WriteLine(Join(static column => column.Title));
    }

    /// <summary>
    /// PadLeft doesn't cut: a value wider than its title moves the rest of the row to the right.
    /// </summary>
    public static void Print(Cell cell) => Console.WriteLine(Join(column => column.Tell(cell).PadLeft(column.Title.Length)));

    /// <summary>
    /// Titles and values share these gaps, one space within a group and two between groups.
    /// PrintHead joins the group titles with the same two spaces.
    /// </summary>
    private static string Join(Func<Column, string> write) =>
        string.Join("  ", Groups.Select(group => string.Join(" ", group.Columns.Select(write))));

    /// <summary>
    /// Looks stay apart by match, as Measure.Tell takes them.
    /// </summary>
    private static Look[][] LooksOf(IEnumerable<MatchNotes> notes) => [.. notes.Select(static note => note.Looks)];

    /// <summary>
    /// These are also counted under "dead". A death at exactly 15 seconds is no longer soon.
    /// </summary>
    private static bool IsSoonDead(MatchReport report) => report.End == EEnd.Died && report.Notes.Seconds < SoonTime;

    /// <summary>
    /// Both ends count. None is never in the middle, so a duel whose arena didn't grow lowers the
    /// share instead of being left out.
    /// </summary>
    private static bool IsInMiddle(float? share) => share is >= FirstThird and <= SecondThird;

    /// <summary>
    /// Measured against all matches of the cell, so won, duel and dead make up 100% together, apart
    /// from rounding.
    /// </summary>
    private static string Ended(Cell cell, EEnd end) => Percent(Share(cell.Reports, report => report.End == end));

    // How often something came about, and the quartiles of when, in per cent of the time.
    private static Column[] Moments(Func<MatchNotes, float?> moment) =>
    [
        new("  by", cell => Percent(Share([.. cell.Notes], note => moment(note) is not null))),
        .. Quartiles(3, cell => cell.Notes.Select(moment).OfType<float>().Select(static share => 100.0 * share)),
    ];

    /// <summary>
    /// Three columns, for the shares 0.25, 0.5 and 0.75; of 8 sorted values they show those at
    /// index 2, 4 and 6. Only the middle one has a title, and "mid" keeps its three characters even
    /// where the width is 2. Without values they show "-".
    /// </summary>
    private static Column[] Quartiles(int width, Func<Cell, IEnumerable<double>> values) => [.. Enumerable.Range(1, 3).Select(quarter =>
        new Column(
            (quarter == 2 ? "mid" : "").PadLeft(width),
            cell => At(values(cell), quarter / 4.0) is { } value ? Write($"{value:F0}") : "-"))];

    /// <summary>
    /// None instead of a number when the arena didn't grow, which Moments leaves out of its
    /// quartiles and counts against "by".
    /// </summary>
    private static float? First(IReadOnlyList<float> growths) => growths.Count > 0 ? growths[0] : null;

    /// <summary>
    /// Quarter 0 is the level after 25% of the time. Matches that ended earlier have no such entry
    /// and are left out, so the later columns tell only of those who lived that long. If nobody
    /// did, the field stays blank.
    /// </summary>
    private static string LevelAt(Cell cell, int quarter, Func<MatchNotes, IReadOnlyList<int>> course) =>
        $"{At(cell.Notes.Select(course).Where(levels => levels.Count > quarter).Select(levels => levels[quarter]))}";

    // Whoever never came to it counts as later than all others.
    private static string Middle(Cell cell, Func<MatchNotes, double?> moment) =>
        At(cell.Notes.Select(note => moment(note) ?? double.PositiveInfinity)) is { } value and < double.PositiveInfinity ? Write($"{value:F1}") : "-";

    /// <summary>
    /// All looks of the cell go into one pool, so a match with more looks weighs more. Where no
    /// look has the wanted arena size, Share gives none and "-" is printed.
    /// </summary>
    private static string Sky(Cell cell, bool hasGrown) =>
        Percent(Share([.. cell.Notes.SelectMany(static note => note.Looks).Where(look => look.HasGrown == hasGrown)], static look => look.IsEmpty));
}
