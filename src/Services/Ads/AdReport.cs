namespace Services.Ads;

/// <summary>What an ad network tells of one ad.</summary>
public sealed record AdReport(EAdFormat Format, EAdEvent Event)
{
    public string UnitId { get; init; } = "";

    public string Placement { get; init; } = "";

    public string Network { get; init; } = "";

    public string NetworkPlacement { get; init; } = "";

    public string Waterfall { get; init; } = "";

    /// <summary>In US dollars.</summary>
    public double Revenue { get; init; }

    /// <summary>The path of what to show, for an ad that the game shows by itself.</summary>
    public string Picture { get; init; } = "";

    /// <summary>Why it failed.</summary>
    public string Error { get; init; } = "";
}
