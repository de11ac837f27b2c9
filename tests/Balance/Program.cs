using System.Globalization;
using Balance;
using Players;

// Balance [STAGES [MATCHES]]: how simulated players of three skills fare in the first stages.
int stages = args.Length > 0 ? int.Parse(args[0], CultureInfo.InvariantCulture) : 3;
int matches = args.Length > 1 ? int.Parse(args[1], CultureInfo.InvariantCulture) : 100;
(string Name, Func<int, Pilot> Make)[] pilots = [("careless", Pilot.Careless), ("decent", Pilot.Decent), ("good", Pilot.Good)];

Console.WriteLine("stage  player     won   early  level at the end (boss)   rivals (strongest)   kills  coins");
for (int stage = 1; stage <= stages; stage++)
{
    foreach (var (name, make) in pilots)
    {
        var reports = new MatchReport[matches];
        Parallel.For(0, matches, i => reports[i] = MatchReport.Play(stage, seed: i + 1, make(i + 1)));
        var sorted = reports.Select(report => report.Level).Order().ToArray();
        Console.WriteLine(string.Create(
            CultureInfo.InvariantCulture,
            $"{stage,5}  {name,-9} {reports.Average(r => r.IsWon ? 1 : 0),5:P0} {reports.Average(r => r.Progress < 1f / 3 ? 1 : 0),6:P0}  {sorted[matches / 4],5} {sorted[matches / 2],5} {sorted[matches * 3 / 4],5}  ({reports[0].BossLevel})  {reports.Average(r => r.StrongestRival),12:F0} {reports.Average(r => r.Kills),12:F1} {reports.Average(r => r.Coins),7:F0}"));
    }
}
