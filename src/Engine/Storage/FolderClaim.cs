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
            _file = new FileStream(Path.Combine(folder, FileName), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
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
}
