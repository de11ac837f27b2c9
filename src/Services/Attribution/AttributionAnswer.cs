namespace Services.Attribution;

/// <summary>Where a player came from. What isn't known is empty.</summary>
/// <param name="DeviceId">By which the service tells computers apart.</param>
public sealed record AttributionAnswer(string Network, string Campaign, string DeviceId);
