using System.Globalization;
using Balance;
using Players;

// Balance [STAGES [MATCHES [PROCESSORS [PLAYERS]]]]: how simulated players of several kinds fare in some stages, such as 1,3, and
// what a match shows them. Without a list of players all of them play.
int[] stages = args.Length > 0 ? Array.ConvertAll(args[0].Split(','), Number) : [1, 2, 3];
int matches = args.Length > 1 ? Number(args[1]) : 100;
var together = new ParallelOptions { MaxDegreeOfParallelism = args.Length > 2 ? Number(args[2]) : Environment.ProcessorCount };
(string Name, Func<int, Pilot?> Make)[] pilots =
[
    ("nobody", static _ => null),
    ("careless", Pilot.Careless),
    ("decent", Pilot.Decent),
    ("good", Pilot.Good),
    ("at walls", Pilot.AlongWalls),
];
if (args.Length > 3) pilots = Array.FindAll(pilots, pilot => args[3].Split(',').Contains(pilot.Name));

Console.WriteLine("                how it ended         boss passed           level at the end         first     first   heads  a fifth");
Console.WriteLine("stage player    won  duel death   by  at (quartiles)     low  mid high (boss)     bite      kill  in view   is sky  kills");
foreach (int stage in stages)
{
    foreach (var (name, make) in pilots)
    {
        var reports = new MatchReport[matches];
        Parallel.For(0, matches, together, i => reports[i] = MatchReport.Play(stage, seed: i + 1, make(i + 1)));
        double Share(EEnd end) => reports.Average(report => report.End == end ? 1 : 0);
        int[] levels = [.. reports.Select(report => report.Level).Order()];
        float[] passed = [.. reports.Select(report => report.Notes.BossPassed).OfType<float>().Order()];
        string Passed(int quarter) => passed.Length == 0 ? "-" : $"{100 * passed[passed.Length * quarter / 4]:F0}";
        Console.WriteLine(string.Create(
            CultureInfo.InvariantCulture,
            $"{stage,3}   {name,-8}{Share(EEnd.Won),5:P0} {Share(EEnd.LostDuel),5:P0} {Share(EEnd.Died),5:P0} {(double)passed.Length / matches,5:P0}  {Passed(1),3} {Passed(2),3} {Passed(3),3} %     {levels[matches / 4],5} {levels[matches / 2],4} {levels[matches * 3 / 4],4} ({reports[0].BossLevel,4})  {Middle(reports.Select(report => report.Notes.FirstBite)),5:F1} s  {Middle(reports.Select(report => report.Notes.FirstKill)),6:F1} s  {reports.Average(report => report.Notes.HeadsInView),7:F2}  {reports.Average(report => report.Notes.EmptyLooks),7:P1}  {reports.Average(report => report.Kills),5:F1}"));
    }
}

static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

// Whoever never came to it counts as later than all others.
static T? Middle<T>(IEnumerable<T?> values)
    where T : struct
{
    var sorted = values.OrderBy(value => value is null).ThenBy(value => value).ToArray();
    return sorted.Length == 0 ? null : sorted[sorted.Length / 2];
}
