using Engine;

namespace Soak;

/// <summary>What the player sees, by name.</summary>
internal static class Screens
{
    /// <summary>The views that show, the topmost first.</summary>
    public static IEnumerable<string> FromTop(Host host) => host.Front.Canvases.FindActive<Component>()
        .Where(static part => part.GetType().Name.EndsWith("View", StringComparison.Ordinal))
        .Select(static part => part.GetType().Name)
        .Reverse().Distinct();
}
