using Engine.Device;
using Samples;

namespace Gallery;

/// <summary>All screens side by side, so that whoever is of another family stands out.</summary>
internal static class ScreenSheet
{
    private const int Columns = 12;

    // What no view shows by itself.
    private static readonly string[] Moments =
    [
"play:1:0", "play:1:15", "play:3:50", "play:6:75", "play:8:0:matches=60", "play:8:0:matches=60:tab=Shop", "play:8:0:matches=60:tab=Mission",
    ];

    /// <param name="path">Of the sheet.</param>
    /// <param name="size">Of a screen.</param>
    /// <param name="machine">The device that they run on.</param>
    public static void Save(string path, int[] size, IMachine machine)
    {
        // The others are pieces of these.
        var views = Sample.All().Select(static sample => sample.GetType().Name[..^nameof(Sample).Length])
            .Where(static name => name.Contains("View", StringComparison.Ordinal)).Order(StringComparer.Ordinal);
        string[] scenes = [.. Moments, .. views.Select(static name => $"view:{name}")];
        using var sheet = new PhotoSheet(scenes.Length, Columns, size);
        foreach (string scene in scenes)
        {
            string[] words = scene.Split(':');
            using var host = words[0] == "play" ? PlayScene.Open(words[1..], machine) : PreparedScene.Open(words, machine)!;
            sheet.Add(host, scene);
        }

        sheet.Save(path);
    }
}
