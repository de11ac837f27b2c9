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
        using var host = new Host(new HostOptions { DataFolder = Path.Combine(_root, "data"), FailuresStop = true });
        var files = host.Files;
        Write(files, "coins", "1");
        Write(files, "claims", "open");
        Write(files, "debt", "yes");
        var seen = new List<string>();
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
        Assert.Equal(["1 open yes ", "3 taken  1"], seen.Distinct());
        Assert.False(File.Exists(files.PathOf(DataFolder.JournalName)));
        Assert.Equal(0, _log.ErrorCount);
    }

    /// <summary>What can't be written while the game runs isn't lost, and nothing older ever takes its place.</summary>
    [Fact]
    public void What_finds_no_place_is_written_once_it_can_be()
    {
        using var files = new DataFolder(Path.Combine(_root, "data"), _log);
        Write(files, "coins", "1");
        string blocked = files.PathOf("coins") + ".new";
        File.CreateSymbolicLink(blocked, Path.Combine(_root, "missing", "coins"));
        WriteTogether(files, "2", "taken");
        Assert.Equal(("2 taken  ", true), (Read(files), files.IsFailing));
        Assert.False(Write(files, "coins", "3"));
        Assert.Equal("3 taken  ", StartFromCopy(files));

        File.Delete(blocked);
        WriteTogether(files, "4", "open");
        Assert.Equal(("4 open  ", false), (StartFromCopy(files), files.IsFailing));
    }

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
        foreach (var file in new DirectoryInfo(files.Path).GetFiles())
            if (file.LinkTarget is null) file.CopyTo(Path.Combine(copy, file.Name));
        using var next = new DataFolder(copy, _log);
        return Read(next);
    }
}
