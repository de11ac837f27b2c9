using System.Collections.Concurrent;
using Balance;
using Players;

// Balance [WORDS]: how simulated players of several kinds fare in matches, and what these show them. Without words, new players play
// a hundred matches on each of the stages 1 to 3.
//   stages=1,3                 where new players play
//   upgrades=20                levels that they have of each
//   days=1,7,30                in place of that: players as they are on these days of their lives, each on the stage that he has
//                              reached, with all that he owns. On the first one new players play the stages 1 to 4
//   lives=8                    so many players of each kind share the matches of such a day; 4 without it
//   games=FOLDER               keeps their games there, so that they needn't live again the next time; to be emptied when rewards change
//   players=careless,decent    who plays, of nobody, careless, decent, good and walls; only the middle three have lives
//   steered-by=nobody          lets one of these steer for all who have lives: whoever lets go of the stick should lose
//   matches=40                 of each of them on each stage or day
//   processors=2               how many work; all without it
//   course                     shows each ten seconds of the matches, too
//   race-points                tells what each match brought in a race, as RaceTable keeps it
//   races=100                  in place of all: in which place players end in races, from what such matches brought on some days
var options = Options.Parse(args);
if (options.Races > 0)
{
    RaceTable.Print(options.Races);
    return;
}

using var folder = options.Games is null ? new TemporaryFolder() : null;
var plans = (options.Days.Length > 0 ? Plan.OnDays(options, options.Games ?? folder!.Path) : Plan.OnStages(options)).ToArray();
// Those of the next cell begin while the last ones of this still run.
var matches = plans.SelectMany(_ => Enumerable.Range(1, options.Matches), static (plan, seed) => (Plan: plan, Seed: seed));
var reports = Partitioner.Create(matches, EnumerablePartitionerOptions.NoBuffering).AsParallel().AsOrdered()
    .WithDegreeOfParallelism(options.Processors).WithMergeOptions(ParallelMergeOptions.NotBuffered)
    .Select(static match => MatchReport.Play(match.Plan.Begin(match.Seed), match.Seed, match.Plan.MakePilot(match.Seed)));
MatchTable.PrintHead();
foreach (var (plan, all) in plans.Zip(reports.AsEnumerable().Chunk(options.Matches)))
{
    var cell = new Cell(plan, all);
    MatchTable.Print(cell);
    if (options.HasCourse) CourseTable.Print(cell);
    if (options.HasRacePoints) Console.WriteLine($"  in a race: {RaceTable.Describe(all)}");
}
