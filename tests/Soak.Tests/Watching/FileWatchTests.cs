/*
 * Checks that the file watch reports one file that keeps growing and many that pile up.
 */
using Players;
using Soak.Watching;

namespace Soak.Tests.Watching;

public class FileWatchTests
{
    private const int Matches = 20;

    [Fact]
    public void A_file_that_never_stops_growing_is_found_and_so_is_one_for_each_match()
    {
        using var run = new GameRun();
        var watch = new FileWatch();
        watch.OnStart(run);
        for (int match = 1; match <= Matches; match++)
        {
            // Asked before each write, so the watch stays silent for all 20 matches and reports on
            // the next call, when notes.json holds 20,000 characters.
            Assert.Empty(watch.FindAtHome(run));
            File.AppendAllText(run.Host.Files.PathOf("notes.json"), new string(' ', 1000));
            File.WriteAllText(run.Host.Files.PathOf($"match {match}.json"), "");
        }

        string found = string.Join('\n', watch.FindAtHome(run));
        Assert.Contains("notes.json grew", found);
        Assert.Contains("of them from the last", found);
    }
}
