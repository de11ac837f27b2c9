namespace Engine.Storage;

/// <summary>
/// Keeps a second game away from a data folder, where each would overwrite what the other saves. The system itself drops the claim
/// when this program ends, however that happens; the empty file that stays means nothing.
/// </summary>
public sealed class FolderClaim : IDisposable
{
    internal const string FileName = "in-use";

    private readonly FileStream? _file;

    /// <exception cref="FolderInUseException">Another game has the folder.</exception>
    public FolderClaim(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            // A scanner may have the file for a moment.
            var patience = new Patience(seconds: 2);
            // A start as administrator leaves a file that others may only read. On most disks that is enough for a claim.
            _file = TryOpen(folder, FileAccess.ReadWrite, patience) ?? TryOpen(folder, FileAccess.Read, patience);
        }
        catch (IOException e) when (Patience.IsTaken(e))
        {
            throw new FolderInUseException(folder);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Where nothing can be written, nothing can be overwritten either.
        }
    }

    public void Dispose() => _file?.Dispose();

    private static FileStream? TryOpen(string folder, FileAccess access, Patience patience)
    {
        while (true)
        {
            try
            {
                return new FileStream(Path.Combine(folder, FileName), FileMode.OpenOrCreate, access, FileShare.None);
            }
            catch (UnauthorizedAccessException)
            {
                return null;
            }
            catch (IOException e) when (patience.Wait(e))
            {
            }
        }
    }
}
