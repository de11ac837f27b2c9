using System.Globalization;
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
    /// <param name="moment">The name of something in it that is held down, or the seconds after which it is looked at.</param>
    public static void Open(Host host, string path, string? moment = null)
    {
        double? time = double.TryParse(moment, CultureInfo.InvariantCulture, out double seconds) ? seconds : null;
        var sample = Sample.Find(path);
        if (sample is not null) sample.Open();
        else (host.Content.Get<SceneObject>(path) ?? throw new FileNotFoundException($"There is no template {path}")).Copy();
        host.Run(time ?? sample?.TimeToSettle ?? TimeToSettle);
        if (moment is null || time is not null) return;
        var controls = host.FindAll<Control>();
        var place = controls.Find(control => control.Name == moment)?.Place ?? throw new ArgumentException(
            $"There is nothing to press that is called {moment}, only {string.Join(", ", controls.Select(control => control.Name))}");
        host.Pointer.Press(place.ToScreen(place.Rect.Center));
        host.Run(TimeToPress);
    }
}
