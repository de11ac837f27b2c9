namespace Services.Attribution;

/// <summary>Something that the service waits for.</summary>
/// <param name="Token">Its name there.</param>
public sealed record AttributionEvent(string Token)
{
    /// <summary>Handed on to whoever asked the service for this event.</summary>
    public IReadOnlyDictionary<string, string> Parameters { get; init; } = new Dictionary<string, string>();

    /// <summary>What it brought; none when it is no sale.</summary>
    public double? Revenue { get; init; }

    /// <summary>The revenue's currency.</summary>
    public string Currency { get; init; } = "";
}
