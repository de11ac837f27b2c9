/*
 * Checks that writes made together survive as a whole or not at all, even if the program is killed
 * between two of them or a file is blocked. Writes go through a DataFolder, either in a frame of a
 * Host or between BeginTogether and EndTogether. StartFromCopy then plays the next start: it
 * copies the folder as it lies on disk and reads the copy with a new DataFolder. Read joins the
 * saves and one preference into a single text, so that one comparison covers the whole state.
 */
using System.Text;
using Engine.Storage;

namespace Engine.Tests.Storage;

public sealed class TogetherTests : IDisposable
{
    private readonly string _root = Directory.CreateTempSubdirectory("together-").FullName;
    private readonly Log _log = new();
    private int _copies;

    public void Dispose() => Directory.Delete(_root, recursive: true);

    [Fact]
    public void Whenever_the_program_ends_all_of_a_frame_is_kept_or_nothing()
    {
        // With FailuresStop a failed assertion in the posted work reaches the test.
        using var host = new Host(new HostOptions { DataFolder = Path.Combine(_root, "data"), FailuresStop = true });
        var files = host.Files;
        Write(files, "coins", "1");
        Write(files, "claims", "open");
        Write(files, "debt", "yes");
        var seen = new List<string>();
        // Each time the folder reports a touched file, a start from that very moment is tried.
        files.Touched += () => seen.Add(StartFromCopy(files));
        host.Post(() =>
        {
            Write(files, "coins", "2");
            Write(files, "claims", "taken");
            host.Preferences.Set("seen", 1);
            files.Delete("debt");
            Write(files, "coins", "3");
            Assert.Equal("3 taken  ", Read(files));
            seen.Add(StartFromCopy(files));
        });
        host.Step(0.1);
        // Just two states may be found: before the frame, and after it with debt deleted and the
        // preference set. Coins at 2 would betray a half-kept frame.
        Assert.Equal(["1 open yes ", "3 taken  1"], seen.Distinct());
        Assert.False(File.Exists(files.PathOf(DataFolder.JournalName)));
        Assert.Equal(0, _log.ErrorCount);
    }

    /// <summary>What can't be written while the game runs isn't lost, and nothing older ever takes its place.</summary>
    [Fact]
    public void What_finds_no_place_is_written_once_it_can_be()
    {
        var clock = new SteppedDeviceClock(DateTime.UnixEpoch);
        using var files = new DataFolder(Path.Combine(_root, "data"), _log, clock);
        Write(files, "coins", "1");
        string blocked = files.PathOf("coins") + ".new";
        // The link leads into a folder that does not exist, so writing to this name fails until
        // the link is deleted.
        File.CreateSymbolicLink(blocked, Path.Combine(_root, "missing", "coins"));
        WriteTogether(files, "2", "taken");
        Assert.Equal(("2 taken  ", false), (Read(files), files.IsFailing));
        clock.Advance(6);
        Assert.False(Write(files, "coins", "3"));
        // Although the write is reported as failed, a restart finds the 3. The copy leaves the
        // link out, so nothing blocks the new folder.
        Assert.Equal(("3 taken  ", true), (StartFromCopy(files), files.IsFailing));

        File.Delete(blocked);
        clock.Advance(1);
        // An empty pair is enough to try again what is still waiting.
        files.BeginTogether();
        files.EndTogether();
        Assert.Equal(("3", false), (File.ReadAllText(files.PathOf("coins")), files.IsFailing));
        WriteTogether(files, "4", "open");
        Assert.Equal(("4 open  ", false), (StartFromCopy(files), files.IsFailing));
    }

    /// <summary>A virus scanner or a backup looks at a file as soon as it has changed.</summary>
    [Fact]
    public void A_file_that_somebody_holds_for_a_moment_keeps_no_frame_up_and_is_missed_by_nobody()
    {
        string data = Path.Combine(_root, "data");
        using (var files = new DataFolder(data, _log))
        {
            Write(files, "coins", "1");
            // The new file is locked, so coins keeps its 1 on disk while the frame still ends
            // without failing. The next frame brings the file up to 3.
            using (Hold(files.PathOf("coins") + ".new")) WriteTogether(files, "2", "taken");
            Assert.Equal("1", File.ReadAllText(files.PathOf("coins")));
            WriteTogether(files, "3", "taken");
            Assert.Equal("3", File.ReadAllText(files.PathOf("coins")));

            using (Hold(files.PathOf("coins") + ".new")) WriteTogether(files, "4", "open");
            // The 4 is still waiting when the block ends, so disposing the folder has to outlast
            // this lock.
            LetGoSoon(Hold(files.PathOf("coins") + ".new"));
        }

        Assert.Equal("4", File.ReadAllText(Path.Combine(data, "coins")));
        LetGoSoon(Hold(Path.Combine(data, "coins")));
        using var next = new DataFolder(data, _log);
        Assert.Equal("4 open  ", Read(next));
        Assert.Equal(0, _log.ErrorCount);
    }

    [Fact]
    public void A_journal_with_a_bad_name_changes_nothing_and_whoever_listens_first_hears_of_it()
    {
        string data = Directory.CreateDirectory(Path.Combine(_root, "data")).FullName;
        // The second name leads out of the folder, and because of it the good entry for coins must
        // not be applied either.
        File.WriteAllText(Path.Combine(data, DataFolder.JournalName), """{"coins":"MQ==","../claims":"MQ=="}""");
        using var host = new Host(new HostOptions { DataFolder = data });
        Assert.Equal("   ", Read(host.Files));
        string? heard = null;
        // The error was logged while the host started, before anybody listened, so it has to be
        // handed over on subscribing.
        host.Log.ErrorWritten += text => heard = text;
        Assert.Contains(DataFolder.JournalName, heard);
    }

    private static FileStream Hold(string path) => new(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);

    private static void LetGoSoon(FileStream held) => ThreadPool.QueueUserWorkItem(_ =>
    {
        Thread.Sleep(200);
        held.Dispose();
    });

    private static bool Write(DataFolder files, string name, string text) => files.Write(name, Encoding.UTF8.GetBytes(text));

    private static void WriteTogether(DataFolder files, string coins, string claims)
    {
        files.BeginTogether();
        Assert.True(Write(files, "coins", coins) && Write(files, "claims", claims));
        files.EndTogether();
    }

    private static string Read(DataFolder files)
    {
        string all = "";
        foreach (string name in (string[])["coins", "claims", "debt"])
        {
            files.Read(name, content => (all += Encoding.UTF8.GetString(content)).Length > 0);
            all += " ";
        }

        return all + new Preferences(files).GetText("seen");
    }

    // What the next start finds, were the program killed now.
    private string StartFromCopy(DataFolder files)
    {
        string copy = Path.Combine(_root, $"copy{++_copies}");
        Directory.CreateDirectory(copy);
        // Links are skipped, as copying one that leads nowhere would fail.
        foreach (var file in new DirectoryInfo(files.Path).GetFiles())
            if (file.LinkTarget is null) file.CopyTo(Path.Combine(copy, file.Name));
        using var next = new DataFolder(copy, _log);
        return Read(next);
    }
}
