namespace Balance;

/// <summary>A new folder that goes with whoever made it.</summary>
internal sealed class TemporaryFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("balance-").FullName;

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
