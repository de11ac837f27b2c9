/*
 * Checks that a DataFolder keeps a readable version of a saved file through failed writes, crashes
 * and unusable content, and that it reports a failure without repeating itself. Most tests write
 * and read the name "save" through the helpers and put files beside it by hand: .new is the
 * version being written, .kept the one before, .unusable what was moved aside. Preferences are
 * tested on top of the folder and reach it with Flush.
 */
using System.Text;
using Engine.Storage;

namespace Engine.Tests.Storage;

public sealed class DataFolderTests : IDisposable
{
    private readonly Log _log = new();
    private readonly DataFolder _folder;

    public DataFolderTests() => _folder = new DataFolder(null, _log);

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void A_file_that_cannot_be_written_leaves_the_old_one_whole()
    {
        Assert.True(Write("one"));
        // The new version would be written to a place that isn't there.
        File.CreateSymbolicLink(_folder.PathOf("save") + ".new", Path.Combine(_folder.Path, "missing", "save"));
        Assert.False(Write("two"));
        Assert.Equal("one", Read());
    }

    [Fact]
    public void All_versions_of_a_file_are_deleted_and_nothing_else()
    {
        // Names that only begin or end like a version of the save; matching loosely by prefix or
        // ending would delete them.
        string[] others = ["save.txt", "saved", "save.kept.txt", "a save", "unusable"];
        foreach (string name in (string[])["save", "save.new", "save.kept", "save.unusable2", "save.kept.unusable", .. others])
            File.WriteAllText(_folder.PathOf(name), "x");
        _folder.Close();
        // The callback throws, so a file that can't be deleted fails the test. As the folder is
        // closed, the Write below is refused and can't bring the save back.
        _folder.DeleteAll(new HashSet<string> { "save" }, static e => throw e);
        Assert.False(Write("again"));
        Assert.Equal(others.Order(), Directory.EnumerateFileSystemEntries(_folder.Path).Select(Path.GetFileName).Order());
    }

    [Theory]
    [InlineData("")]
    [InlineData(".new")]
    [InlineData(".kept")]
    public void A_folder_with_the_name_of_a_save_is_moved_aside(string ending)
    {
        string blocked = _folder.PathOf("save") + ending;
        Directory.CreateDirectory(blocked);
        File.WriteAllText(Path.Combine(blocked, "note"), "mine");
        // The second write is needed for .kept, which comes into use only when there is an older
        // version to keep.
        Assert.True(Write("one") && Write("two"));
        Assert.Equal("two", Read());
        Assert.Equal("mine", File.ReadAllText(Path.Combine(blocked + ".unusable", "note")));
    }

    /// <summary>Whatever a crash leaves behind between two saves, one of both versions is read.</summary>
    [Theory]
    [InlineData("before the old one is kept", "two")]
    [InlineData("before the new one is in place", "one")]
    public void A_crash_at_any_moment_loses_no_more_than_the_last_change(string moment, string expected)
    {
        Write("one");
        Write("two");
        string path = _folder.PathOf("save");
        // At this point save holds "two" and save.kept "one"; "thr" is a new version cut off while
        // being written and must not be read. With save deleted as well, the kept "one" is what
        // remains.
        File.WriteAllText(path + ".new", "thr");
        if (moment == "before the new one is in place") File.Delete(path);
        Assert.Equal(expected, Read());
        Assert.True(Write("four"));
        Assert.Equal("four", Read());
    }

    [Fact]
    public void An_unusable_file_is_moved_aside_and_the_version_before_counts()
    {
        Write("one");
        Write("broken");
        Assert.Equal("one", Read());
        Assert.Equal("broken", File.ReadAllText(_folder.PathOf("save") + ".unusable"));
        Assert.Equal(1, _log.ErrorCount);

        Write("broken");
        Assert.Equal("one", Read());
        // The second broken file gets a name of its own and doesn't replace the first.
        Assert.Equal(2, Directory.GetFiles(_folder.Path, "*.unusable*").Length);
    }

    [Fact]
    public void A_missing_file_is_no_error_and_a_deleted_one_leaves_nothing()
    {
        Assert.Null(Read());
        Write("one");
        Write("two");
        Assert.True(_folder.Delete("save"));
        Assert.False(_folder.Exists("save"));
        // The kept "one" has to be gone too, or it would be read here.
        Assert.Null(Read());
        Assert.Equal(0, _log.ErrorCount);
    }

    [Fact]
    public void What_cannot_be_deleted_is_told_once()
    {
        Directory.CreateDirectory(_folder.PathOf("save"));
        for (int i = 0; i < 3; i++) Assert.False(_folder.Delete("save"));
        Assert.Equal(1, _log.ErrorCount);
    }

    [Theory]
    [InlineData("../save")]
    [InlineData("a/b")]
    [InlineData("..")]
    [InlineData("")]
    public void A_name_never_leads_out_of_the_folder(string name) => Assert.False(_folder.Write(name, "x"u8));

    [Fact]
    public void Preferences_are_there_again_after_a_flush()
    {
        var preferences = new Preferences(_folder);
        preferences.Set("count", -5);
        preferences.Set("name", "Zoë \"Ω\"");
        preferences.Set("gone", 1);
        preferences.Delete("gone");
        Assert.True(preferences.Flush());
        // Not flushed, so the second Preferences still reads -5.
        preferences.Set("count", 6);

        var again = new Preferences(_folder);
        Assert.Equal((-5, "Zoë \"Ω\"", false), (again.GetInt("count"), again.GetText("name"), again.Has("gone")));
        Assert.Equal(3, again.GetInt("name", 3));
    }

    [Fact]
    public void A_lasting_failure_is_told_once_and_saving_goes_on_when_it_is_over()
    {
        // A file stands where the folder should be made.
        string blocked = _folder.PathOf("blocked");
        File.WriteAllText(blocked, "");
        var clock = new SteppedDeviceClock(DateTime.UnixEpoch);
        using var folder = new DataFolder(blocked, _log, clock);
        int failures = 0;
        folder.Failed += () => failures++;
        var preferences = new Preferences(folder);
        preferences.Set("coin", 5);
        // A scanner may have it once, and again.
        for (int i = 0; i < 3; i++) Assert.False(preferences.Flush());
        // Three failures at the same moment of the clock don't count as lasting; those spread over
        // the following 18 seconds do, and are told once.
        Assert.Equal((0, 0, false), (failures, _log.ErrorCount, folder.IsFailing));
        for (int i = 0; i < 3; i++)
        {
            clock.Advance(6);
            Assert.False(preferences.Flush());
        }

        Assert.Equal((1, 1, true), (failures, _log.ErrorCount, folder.IsFailing));

        File.Delete(blocked);
        // The change outlives the failed flushes and is written by the first one that succeeds.
        Assert.True(preferences.Flush());
        Assert.Equal((5, false), (new Preferences(folder).GetInt("coin"), folder.IsFailing));
    }

    /// <summary>On a full disk small files still find room.</summary>
    [Fact]
    public void What_fails_on_another_thread_is_told_once_and_to_the_game()
    {
        const string TooLong = ".txt";
        using var host = TestHost.Start();
        int failures = 0;
        host.Files.Failed += () => failures++;
        for (int i = 0; i < 2; i++)
        {
            host.Step(6);
            // 251 times x and .txt make 255 characters, the usual limit for a file name, which
            // leaves no room for the ending .new.
            host.SlowWork.Do(() => host.Files.Write(TooLong.PadLeft(255, 'x'), [1]));
            // This write can succeed in between, yet must not end the failing state.
            host.SlowWork.Do(() => host.Files.Write("small", [1]));
            host.SlowWork.Finish();
        }

        // The log has the failure already, but Failed is raised only by the host's next step, on
        // the thread that steps it.
        Assert.Equal((0, 1, true), (failures, host.Log.ErrorCount, host.Files.IsFailing));
        host.Step(0.1);
        Assert.Equal(1, failures);
    }

    private bool Write(string text) => _folder.Write("save", Encoding.UTF8.GetBytes(text));

    private string? Read()
    {
        string? read = null;
        // Returning false declares the content unusable, and the version before is tried. If none
        // is left, read is still "broken" and becomes null.
        _folder.Read("save", content => (read = Encoding.UTF8.GetString(content)) != "broken");
        return read == "broken" ? null : read;
    }
}
