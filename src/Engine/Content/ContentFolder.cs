namespace Engine.Content;

/// <summary>The files that the game loads from. Names stand below the folder, with "/" on every system.</summary>
internal sealed class ContentFolder(string path)
{
    // Also past a folder that nobody may look into.
    private static readonly EnumerationOptions Everywhere = new() { RecurseSubdirectories = true, AttributesToSkip = 0 };

    public string FullName => path;

    /// <summary>How messages call it.</summary>
    public string ShortName { get; } = Path.GetFileName(Path.TrimEndingDirectorySeparator(path));

    /// <summary>
    /// The folder "content" beside the program, or the nearest one above it: a released game carries its own,
    /// a build in the source tree uses the files that are being edited.
    /// </summary>
    public static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            string found = Path.Combine(folder.FullName, "content");
            if (File.Exists(Path.Combine(found, Theme.FileName))) return found;
        }

        return Path.Combine(AppContext.BaseDirectory, "content");
    }

    public bool Has(string file) => File.Exists(Path.Combine(path, file));

    /// <summary>
    /// All files in a folder and below it, in an order that is the same everywhere. Files and folders whose name begins with a dot
    /// belong to systems and editors, which leave them beside what they touch.
    /// </summary>
    public IEnumerable<string> Files(string folder = "", string ending = "")
    {
        string start = Path.Combine(path, folder);
        if (!Directory.Exists(start)) return [];
        return Directory.EnumerateFiles(start, "*" + ending, Everywhere)
            .Select(file => Path.GetRelativePath(path, file).Replace('\\', '/'))
            .Where(static file => !file.StartsWith('.') && !file.Contains("/."))
            .Order(StringComparer.Ordinal);
    }
}
