namespace Services.Attribution;

/// <summary>Players come by themselves: no campaign, and no network.</summary>
public sealed class NoAttribution : IAttribution
{
    public void Start(string token, Action<string, string> onAnswer) => onAnswer("", "");
}
