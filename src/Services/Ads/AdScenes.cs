namespace Services.Ads;

/// <summary>The little scenes, one after the other: never the same twice running.</summary>
internal sealed class AdScenes
{
    private static readonly string[] Names =
        ["Cherry", "Tower", "Mirror", "Balloon", "Statue", "Queue", "Magnet", "Lullaby"];

    private int _next;

    public string Next() => $"Ads/Scenes/{Names[_next++ % Names.Length]}";
}
