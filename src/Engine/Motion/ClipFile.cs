namespace Engine.Motion;

/// <summary>
/// The states of an <see cref="Animator"/>, each a clip, as they stand in a <c>.clip</c> file. The first one is where it begins.
/// </summary>
public sealed class ClipFile
{
    internal ClipFile(string name, IReadOnlyList<Clip> clips, ClipExit[] exits)
    {
        Name = name;
        Clips = clips;
        Exits = exits;
        Parameters = [.. clips.SelectMany(clip => clip.Exits).Concat(exits).Select(exit => exit.Parameter ?? "")];
    }

    /// <summary>How messages call the file.</summary>
    public string Name { get; }

    /// <summary>At least one, in the order of the file.</summary>
    public IReadOnlyList<Clip> Clips { get; }

    /// <summary>The ways that lead out of every state.</summary>
    internal ClipExit[] Exits { get; }

    /// <summary>What the ways between the states depend on.</summary>
    internal HashSet<string> Parameters { get; }

    /// <exception cref="FormatException">Names file, line and reason.</exception>
    public static ClipFile Parse(string file, string text) => new ClipParser(file).Parse(text);

    public Clip? Find(string name)
    {
        foreach (var clip in Clips)
            if (clip.Name == name) return clip;
        return null;
    }
}
