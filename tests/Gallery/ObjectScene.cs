using Engine;

namespace Gallery;

/// <summary>Any template by itself, as the game would open it.</summary>
internal static class ObjectScene
{
    private const double TimeToSettle = 1; // seconds

    public static void Open(Host host, string path)
    {
        var pattern = host.Content.Get<SceneObject>(path) ?? throw new FileNotFoundException($"There is no template {path}");
        pattern.Copy();
        host.Run(TimeToSettle);
    }
}
