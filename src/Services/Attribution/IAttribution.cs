namespace Services.Attribution;

/// <summary>Tells which campaign brought a player here.</summary>
public interface IAttribution
{
    /// <param name="token">The game's key at the service.</param>
    /// <param name="onAnswer">Told network and campaign each time when they are known.</param>
    void Start(string token, Action<string, string> onAnswer);
}
