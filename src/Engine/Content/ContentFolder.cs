namespace Engine.Content;

internal static class ContentFolder
{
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
}
