using System.Globalization;
using Engine.Device;

namespace Gallery;

/// <summary>What follows a moment of the game, picture after picture: a movement that looks right in one may not in the next.</summary>
internal static class FilmStrip
{
    private const int Columns = 8;

    /// <param name="path">Of the sheet with all pictures.</param>
    /// <param name="words">How many pictures, the frames from one to the next, and then the moment as <see cref="PlayScene"/> takes it.</param>
    /// <param name="size">Of a picture.</param>
    /// <param name="machine">The device that it runs on.</param>
    public static void Save(string path, string[] words, int[] size, IMachine machine)
    {
        int pictures = int.Parse(words[0], CultureInfo.InvariantCulture), pause = int.Parse(words[1], CultureInfo.InvariantCulture);
        using var host = PlayScene.Open(words[2..], machine);
        using var sheet = new PhotoSheet(pictures, Math.Min(pictures, Columns), size);
        for (int i = 0; i < pictures; i++)
        {
            sheet.Add(host, string.Create(CultureInfo.InvariantCulture, $"{i * pause / 60f:F2} s"));
            for (int frame = 0; frame < pause; frame++) host.Step(1 / 60.0);
        }

        sheet.Save(path);
    }
}
