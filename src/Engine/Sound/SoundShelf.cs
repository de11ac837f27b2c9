/*
 * Finds clips by path and reads a sound file when something in it is first asked for. The result
 * stays in _files even when it is empty, so a file that can't be read is reported once and not
 * tried again.
 */
using Engine.Content;

namespace Engine.Sound;

/// <summary>Reads the recipes of a file at once.</summary>
internal sealed class SoundShelf(ContentStore content, Log log)
{
    private readonly Dictionary<string, Dictionary<string, SoundClip>> _files = [];

    /// <param name="path">The name of a file, then that of a sound in it.</param>
    public SoundClip? Find(string path)
    {
        // The last slash counts, so "a/b/c" is sound c in file a/b. Without a file name before it
        // the answer is null and nothing is read.
        int slash = path.LastIndexOf('/');
        return slash > 0 ? FileOf(path[..slash]).GetValueOrDefault(path[(slash + 1)..]) : null;
    }

    public IEnumerable<string> NamesIn(string file) => FileOf(file).Keys;

    private Dictionary<string, SoundClip> FileOf(string file)
    {
        if (!_files.TryGetValue(file, out var sounds)) _files[file] = sounds = Read($"Sounds/{file}.sound");
        return sounds;
    }

    private Dictionary<string, SoundClip> Read(string name)
    {
        try
        {
            return Read(content.FindFile(name) ?? throw content.Missing(name));
        }
        catch (ContentException e)
        {
            log.Error(e.Message);
            return [];
        }
    }

    private Dictionary<string, SoundClip> Read(ContentFile file)
    {
        var notes = new Dictionary<string, List<SoundNote>>();
        List<SoundNote>? sound = null;
        int number = 0;
        foreach (string raw in file.ReadText().Split('\n'))
        {
            // Counted before blank lines are skipped, so that errors name the true line.
            number++;
            int comment = raw.IndexOf("//", StringComparison.Ordinal);
            string line = (comment < 0 ? raw : raw[..comment]).Trim();
            if (line.Length == 0) continue;
            try
            {
                if (line is ['[', .. var name, ']'])
                {
                    // Replaced before the name is tried: the notes below a repeated name go to a
                    // list that is dropped, and the first sound stays as it was.
                    sound = [];
                    if (!notes.TryAdd(name, sound)) throw new FormatException($"there are two sounds '{name}'");
                }
                else if (sound is null) throw new FormatException("no [Name] above it");
                else sound.AddRange(SoundRecipe.Read(line));
            }
            catch (FormatException e)
            {
                // Only the bad line is lost, reading goes on with the next.
                log.Error(file.Error(number, e.Message).Message);
            }
        }

        // Sounds without notes are left out, since Measure can't take the maximum of none. The
        // length is computed here, the samples only when the clip calls for them.
        return notes.Where(static one => one.Value.Count > 0).ToDictionary(
            static one => one.Key,
            static one => new SoundClip(one.Key, Synthesizer.Measure(one.Value), () => Synthesizer.Render(one.Value)));
    }
}
