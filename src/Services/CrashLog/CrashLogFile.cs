using Engine.Storage;

namespace Services.CrashLog;

/// <summary>A file that a player can send with a question. The oldest lines go when it grows too long.</summary>
/// <param name="folder">Where it lies.</param>
/// <param name="getNow">The time that stands before each entry.</param>
public sealed class CrashLogFile(DataFolder folder, Func<DateTime> getNow) : ICrashLog
{
    public const string FileName = "errors.log";

    private const int MostBytes = 256 * 1024;

    public void Record(string text)
    {
        if (folder.IsClosed) return;
        try
        {
            Directory.CreateDirectory(folder.Path);
            string path = folder.PathOf(FileName);
#pragma warning disable RS0030 // A line must reach the file at once, also when the game is failing.
            if (File.Exists(path) && new FileInfo(path).Length > MostBytes) File.Move(path, path + ".old", overwrite: true);
            File.AppendAllText(path, $"{getNow():yyyy-MM-dd HH:mm:ss} {text}\n");
#pragma warning restore RS0030
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // A full disk must not become a second fault.
        }
    }
}
