using System.Globalization;
using Balance;
using Players;

// Balance [STAGES [MATCHES [PROCESSORS [PLAYERS [UPGRADES]]]]]: how simulated players of several kinds fare in some stages, such as
// 1,3, and what a match shows them. Without a list of players all of them play. They have so many levels of each upgrade.
// Balance races [RACES]: in which place they end in races, from what such matches brought.
if (args is ["races", ..])
{
    RaceTable.Print(args.Length > 1 ? Number(args[1]) : 100);
    return;
}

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
int upgrades = args.Length > 4 ? Number(args[4]) : 0;
if (args.Length > 3) pilots = Array.FindAll(pilots, pilot => args[3].Split(',').Contains(pilot.Name));

Console.WriteLine(MatchTable.Head);
foreach (int stage in stages)
{
    foreach (var (name, make) in pilots)
    {
        var reports = new MatchReport[matches];
        Parallel.For(0, matches, together, i => reports[i] = MatchReport.Play(stage, seed: i + 1, make(i + 1), upgrades));
        Console.WriteLine(MatchTable.Row(stage, name, reports));
        Console.WriteLine($"  in a race: {RaceTable.Describe(reports)}");
    }
}

static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
