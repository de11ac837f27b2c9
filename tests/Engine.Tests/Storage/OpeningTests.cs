/*
 * Checks what opening a data folder makes of the files it finds. A save that is there but cannot
 * be read must stop the Host and leave the folder as it was, while foreign files and dead links
 * are passed over without a logged error. Symbolic links make the trouble: one that leads to
 * itself cannot be read, and one to a missing name leads nowhere.
 */
using System.Text;
using Engine.Storage;

namespace Engine.Tests.Storage;

public sealed class OpeningTests : IDisposable
{
    private readonly string _data = Directory.CreateTempSubdirectory("opening-").FullName;
    private readonly Log _log = new();

    public void Dispose() => Directory.Delete(_data, recursive: true);

    [Theory]
    [InlineData("coins")]
    [InlineData("coins.kept")]
    [InlineData(Preferences.FileName)]
    [InlineData(DataFolder.JournalName)]
    public void Nothing_begins_beside_a_save_that_cannot_be_read(string name)
    {
        File.WriteAllText(Path.Combine(_data, "claims"), "open");
        string path = MakeUnreadable(name);
        // Taken after the link is made, so that the comparison below catches any file that the
        // refused start leaves behind or removes.
        string[] before = Directory.GetFileSystemEntries(_data);
        var refusal = Assert.Throws<UnreadableSaveException>(() => new Host(new HostOptions { DataFolder = _data }));
        Assert.Contains(path, refusal.Message);
        Assert.Equal(before, Directory.GetFileSystemEntries(_data));
    }

    [Fact]
    public void What_is_no_save_holds_nobody_up()
    {
        using var claim = new FolderClaim(_data);
        string[] others = ["errors.log", "events.log.old", "list.txt", "coins.new", "coins.unusable2"];
        foreach (string name in others) MakeUnreadable(name);
        using var folder = new DataFolder(_data, _log);
        Assert.True(folder.Write("claims", "open"u8));
        Assert.Equal(0, _log.ErrorCount);
    }

    /// <summary>Editors leave such links, and programs that sync the folder take files away while it is read.</summary>
    [Theory]
    [InlineData(".#coins.json")]
    [InlineData("coins")]
    public void What_is_not_there_is_no_save(string name)
    {
        Link(name, "gone");
        using var folder = new DataFolder(_data, _log);
        Assert.True(folder.Write("coins", "new"u8));
        Assert.Equal(("new", 0), (Read(folder), _log.ErrorCount));
    }

    /// <summary>Many features read their file only when the player gets to them.</summary>
    [Fact]
    public void Whoever_has_a_file_later_takes_it_from_no_reader()
    {
        foreach (string name in (string[])["coins", "coins.kept"]) File.WriteAllText(Path.Combine(_data, name), name);
        using var folder = new DataFolder(_data, _log);
        // Hold shares the file with nobody, so opening it now would fail: the text has to come
        // from what the folder took in when it opened and, further down, from what was last
        // written.
        using (Hold("coins")) Assert.Equal("coins", Read(folder));
        folder.Write("coins", "new"u8);
        using (Hold("coins")) Assert.Equal("new", Read(folder));
        Assert.Equal(0, _log.ErrorCount);
    }

    private static string Read(DataFolder folder)
    {
        string read = "";
        // The reader gets the bytes and answers whether it accepts them; if it is never called,
        // the result stays empty.
        folder.Read("coins", content => (read = Encoding.UTF8.GetString(content)).Length > 0);
        return read;
    }

    private FileStream Hold(string name) => new(Path.Combine(_data, name), FileMode.Open, FileAccess.Read, FileShare.None);

    // It leads to itself: this needs no waiting, and no user who may not read it.
    private string MakeUnreadable(string name) => Link(name, name);

    private string Link(string name, string target)
    {
        string path = Path.Combine(_data, name);
        File.CreateSymbolicLink(path, Path.Combine(_data, target));
        return path;
    }
}
