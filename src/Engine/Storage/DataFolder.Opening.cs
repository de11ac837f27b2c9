namespace Engine.Storage;

/// <summary>
/// All saves are read before the game begins. Were one of them held by another program when its turn comes, the game would go on
/// from an older one or from none, and write over what it couldn't read.
/// </summary>
public sealed partial class DataFolder
{
    // What files hold, by their paths, so that nothing depends on who has them later.
    private readonly Dictionary<string, byte[]> _known = [];

    private static bool IsSave(string path)
    {
        string name = System.IO.Path.GetFileName(path);
        if (name.EndsWith(Kept, StringComparison.Ordinal)) name = name[..^Kept.Length];
        return name != FolderClaim.FileName && System.IO.Path.GetExtension(name) is "" or ".json";
    }

    private void ReadSaves(string path)
    {
        if (!Directory.Exists(path)) return;
        var patience = new Patience(seconds: 10);
        try
        {
            foreach (string file in Directory.EnumerateFiles(path).Where(IsSave)) ReadSave(file, patience);
        }
        catch (Exception e) when (IsOfDisk(e))
        {
            throw new UnreadableSaveException(e);
        }
    }

    private void ReadSave(string file, Patience patience)
    {
        try
        {
            _known[file] = ReadPatiently(file, patience);
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
        {
            // It went after it was listed, or is a link that leads nowhere: what isn't there is no save.
        }
    }

    private void Remember(string path, ReadOnlySpan<byte> content)
    {
        lock (_lock) _known[path] = content.ToArray();
    }

    private void Forget(string path)
    {
        lock (_lock)
        {
            _known.Remove(path);
            _known.Remove(path + Kept);
        }
    }

    private byte[] Load(string path)
    {
        lock (_lock)
            if (_known.TryGetValue(path, out byte[]? known)) return known;
        return ReadPatiently(path, _patience);
    }

    private static byte[] ReadPatiently(string path, Patience patience)
    {
        while (true)
        {
            try
            {
                return File.ReadAllBytes(path);
            }
            catch (Exception e) when (patience.Wait(e))
            {
            }
        }
    }
}
