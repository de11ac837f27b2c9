/*
 * Finds pictures by names that a text file gives to their paths. The file is read when All or Find
 * first needs it, and the table is kept from then on; without a file it stays empty. A name
 * without a line is logged and gives null, while a line whose picture can't be found throws with
 * its number.
 */
using Engine.Content;

namespace Engine.Overlay;

/// <summary>
/// The one list of names by which tables and code ask for pictures below <see cref="Folder"/>. So one drawing serves many names.
/// </summary>
internal sealed class PictureNames(ContentStore content, Log log)
{
    public const string Folder = "Icon/";

    private const string File = "Icons/names.txt";

    private static readonly char[] Blanks = [' ', '\t', '\r'];

    private Dictionary<string, (string Path, int Line)>? _named;

    /// <summary>All names, with the folder.</summary>
    public IEnumerable<string> All => Named.Keys;

    private Dictionary<string, (string Path, int Line)> Named => _named ??= content.FindFile(File) is { } file ? Read(file) : [];

    public Picture? Find(string name)
    {
        if (Named.TryGetValue(name, out var named))
            return content.Get<Picture>(named.Path) ?? throw content.Fault(File, named.Line, $"there is no picture {named.Path}");
        log.Error(content.Fault(File, 0, $"has no line for {name[Folder.Length..]}, so nothing is shown for it").Message);
        return null;
    }

    private Dictionary<string, (string Path, int Line)> Read(ContentFile file)
    {
        var named = new Dictionary<string, (string, int)>();
        string[] lines = file.ReadText().Split('\n');
        for (int i = 0; i < lines.Length; i++)
        {
            // "coin  a/b c.svg // gold" becomes "coin" and "a/b c.svg": the limit of 2 lets a path
            // keep its inner blanks.
            string[] words = lines[i].Split("//")[0].Split(Blanks, 2, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words.Length == 0) continue;
            // The first line of a name wins; a later one is only logged.
            if (words.Length < 2 || !named.TryAdd(Folder + words[0], (words[1], i + 1)))
                log.Error(file.Error(i + 1, words.Length < 2 ? $"{words[0]} needs a picture" : $"{words[0]} has a line already").Message);
        }

        return named;
    }
}
