using Engine;
using Engine.UI;
using Samples;

namespace Gallery;

/// <summary>Any template by itself, a view with its sample data.</summary>
internal static class ObjectScene
{
    private const double TimeToSettle = 1; // seconds
    private const double TimeToPress = 0.1;

    /// <param name="host">Where it is opened.</param>
    /// <param name="path">Of the template.</param>
    /// <param name="pressed">The name of something in it that is held down.</param>
    public static void Open(Host host, string path, string? pressed = null)
    {
        var sample = Sample.Find(path);
        if (sample is not null) sample.Open();
        else (host.Content.Get<SceneObject>(path) ?? throw new FileNotFoundException($"There is no template {path}")).Copy();
        host.Run(sample?.TimeToSettle ?? TimeToSettle);
        if (pressed is null) return;
        var controls = host.FindAll<Control>();
        var place = controls.Find(control => control.Name == pressed)?.Place ?? throw new ArgumentException(
            $"There is nothing to press that is called {pressed}, only {string.Join(", ", controls.Select(control => control.Name))}");
        host.Pointer.Press(place.ToScreen(place.Rect.Center));
        host.Run(TimeToPress);
    }
}
