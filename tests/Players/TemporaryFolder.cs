namespace Players;

/// <summary>A new folder that goes with whoever made it.</summary>
public sealed class TemporaryFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("players-").FullName;

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
