namespace Soak.Watching;

/// <summary>Everything that is looked at between two matches.</summary>
internal static class Watches
{
    public static IReadOnlyList<IWatch> MakeAll() => [new GrowthWatch(), new FileWatch(), new LeftoverWatch(), new PropertyWatch()];
}
