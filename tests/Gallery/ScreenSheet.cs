using Desktop;
using Engine.Device;
using Raylib_cs;
using Samples;

namespace Gallery;

/// <summary>All screens side by side, so that whoever is of another family stands out.</summary>
internal static class ScreenSheet
{
    private const int Columns = 12;
    private const int Gap = 8;
    private const int NameHeight = 18;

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
        int width = size[0] + Gap, height = size[1] + NameHeight + Gap;
        using var photographer = new Photographer();
        var sheet = Raylib.GenImageColor(Columns * width, (scenes.Length + Columns - 1) / Columns * height, Color.White);
        string file = Path.Combine(Directory.CreateTempSubdirectory("screens-").FullName, "screen.png");
        for (int i = 0; i < scenes.Length; i++)
        {
            string[] words = scenes[i].Split(':');
            using (var host = words[0] == "play" ? PlayScene.Open(words[1..], machine) : PreparedScene.Open(words, machine)!)
                photographer.Save(host, size[0], size[1], file);
            var screen = Raylib.LoadImage(file);
            int x = i % Columns * width, y = i / Columns * height;
            Raylib.ImageDraw(ref sheet, screen, new Rectangle(0, 0, size[0], size[1]), new Rectangle(x, y + NameHeight, size[0], size[1]), Color.White);
            Raylib.ImageDrawText(ref sheet, scenes[i], x, y + 4, 10, Color.Black);
            Raylib.UnloadImage(screen);
        }

        Directory.Delete(Path.GetDirectoryName(file)!, recursive: true);
        bool isSaved = Raylib.ExportImage(sheet, path);
        Raylib.UnloadImage(sheet);
        if (!isSaved) throw new IOException($"Can't write {path}");
    }
}
