namespace Services.RemoteConfiguration;

/// <summary>Values that can change without an update of the game.</summary>
public interface IRemoteConfiguration
{
    /// <summary>
    /// Asks for all values that differ from the game's own. Always calls back, with none when there is nothing to learn.
    /// </summary>
    void Fetch(Action<IReadOnlyDictionary<string, string>> done);
}
