namespace Ostrel.Statics;

/// <summary>The texts of the content folder by their path without ending.</summary>
public sealed class TextResources
{
    /// <summary>Where the content lies: beside the program, or in a folder above it while we develop.</summary>
    public string Folder { get; set; } = FindFolder();

    public string? Load(string path)
    {
        string file = Path.Combine(Folder, path + ".json");
        return File.Exists(file) ? File.ReadAllText(file) : null;
    }

    private static string FindFolder()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
        {
            string folder = Path.Combine(at.FullName, "content");
            if (Directory.Exists(Path.Combine(folder, "text"))) return folder;
        }

        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
