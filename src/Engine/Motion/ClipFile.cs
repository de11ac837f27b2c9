namespace Engine.Motion;

/// <summary>
/// The states of an <see cref="Animator"/>, each a clip, as they stand in a <c>.clip</c> file. The first one is where it begins.
/// </summary>
/// <example><code>
/// when Hit then Shake              // from every state, once the trigger or switch "Hit" is set
///
/// [Idle]                           // a state: its name, its settings, then what moves
/// loop
/// position.y                       // the object's own height, counted from where it stood
///   0     0                        // second, value
///   1.2   0.3   in-out-sine        // and how it gets there from the key before
///   2.4   0     in-out-sine
///
/// [Shake]
/// event 0.1 1                      // tells the number 1 after 0.1 seconds
/// then Idle                        // at its end
/// Body/Jaw rotation                // a child by its path; degrees about x, y, z
///   0     0 0 0
///   0.1   0 0 20   out-quad
///   0.3   0 0 0    slope 2 0       // leaves twice as fast as on an even way and arrives gently
/// </code></example>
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
