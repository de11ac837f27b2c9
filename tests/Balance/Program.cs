using System.Collections.Concurrent;
using Balance;
using Players;

// Balance [WORDS]: how simulated players of several kinds fare in some stages, and what a match shows them.
//   stages=1,3                 where they play; 1 to 3 without it
//   players=careless,decent    who plays, of nobody, careless, decent, good and walls; all without it
//   matches=40                 of each player on each stage; 100 without it
//   upgrades=20                levels that they have of each
//   processors=2               all without it
//   course                     shows each ten seconds of the matches, too
//   race-points                tells what each match brought in a race, for RaceTable
//   races=100                  in place of matches: in which place they end in races, from what such matches brought
var options = Options.Parse(args);
if (options.Races > 0)
{
    RaceTable.Print(options.Races);
    return;
}

(string Name, Func<int, Pilot?> Make)[] pilots =
[
    ("nobody", static _ => null),
    ("careless", Pilot.Careless),
    ("decent", Pilot.Decent),
    ("good", Pilot.Good),
    ("walls", Pilot.AlongWalls),
];
if (options.Players.Length > 0) pilots = Array.FindAll(pilots, pilot => options.Players.Contains(pilot.Name));

MatchTable.PrintHead();
var cells = options.Stages.SelectMany(_ => pilots, static (stage, pilot) => (Stage: stage, Pilot: pilot)).ToArray();
// Those of the next cell begin while the last ones of this still run.
var matches = cells.SelectMany(_ => Enumerable.Range(1, options.Matches), static (cell, seed) => (Cell: cell, Seed: seed));
var reports = Partitioner.Create(matches, EnumerablePartitionerOptions.NoBuffering).AsParallel().AsOrdered()
    .WithDegreeOfParallelism(options.Processors).WithMergeOptions(ParallelMergeOptions.NotBuffered)
    .Select(match => MatchReport.Play(match.Cell.Stage, match.Seed, match.Cell.Pilot.Make(match.Seed), options.Upgrades));
foreach (var (cell, all) in cells.Zip(reports.AsEnumerable().Chunk(options.Matches)))
{
    var done = new Cell(cell.Pilot.Name, all);
    MatchTable.Print(done);
    if (options.HasCourse) CourseTable.Print(done);
    if (options.HasRacePoints) Console.WriteLine($"  in a race: {RaceTable.Describe(all)}");
}
