namespace Services.Attribution;

/// <summary>Proves to the service that it is the game who speaks.</summary>
/// <param name="Id">The number of the secret.</param>
/// <param name="Info">Its four numbers.</param>
public sealed record AppSecret(long Id, IReadOnlyList<long> Info);
