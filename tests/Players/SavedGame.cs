using System.Globalization;
using Engine;

namespace Players;

/// <summary>What somebody has when he begins to play on one of his evenings.</summary>
/// <param name="Folder">Its files, which stay as they are. It is named after the evening.</param>
/// <param name="Evening">When that is.</param>
public sealed record SavedGame(string Folder, DateTime Evening)
{
    private const string EveningForm = "yyyy-MM-dd HH-mm-ss";

    public static SavedGame Open(string folder) =>
        new(folder, DateTime.ParseExact(Path.GetFileName(folder), EveningForm, CultureInfo.InvariantCulture));

    /// <summary>Keeps a game as it is now, if it isn't there yet.</summary>
    /// <param name="host">On which it runs.</param>
    /// <param name="place">The folder that gets one for it.</param>
    public static SavedGame Keep(Host host, string place)
    {
        var evening = host.Clock.LocalNow;
        string folder = Path.Combine(place, evening.ToString(EveningForm, CultureInfo.InvariantCulture));
        if (!Directory.Exists(folder)) GameRun.CopyData(host, folder);
        return new SavedGame(folder, evening);
    }

    /// <summary>Files for somebody who changes them.</summary>
    public TemporaryFolder Copy()
    {
        var copy = new TemporaryFolder();
        foreach (string file in Directory.GetFiles(Folder)) File.Copy(file, Path.Combine(copy.Path, Path.GetFileName(file)));
        return copy;
    }
}
