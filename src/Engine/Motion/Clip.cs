namespace Engine.Motion;

/// <summary>
/// One recorded movement of an object and its children, and the state of an <see cref="Animator"/> that plays it.
/// </summary>
public sealed class Clip
{
    internal Clip(string name, float length, bool isLooping, ClipEvent[] events, ClipTrack[] tracks, ClipExit[] exits)
    {
        Name = name;
        Length = length;
        IsLooping = isLooping;
        EventList = events;
        Tracks = tracks;
        Exits = exits;
    }

    public string Name { get; }

    /// <summary>In seconds. 0 for one that only waits.</summary>
    public float Length { get; }

    public bool IsLooping { get; }

    /// <summary>By rising time.</summary>
    public IReadOnlyList<ClipEvent> Events => EventList;

    internal ClipEvent[] EventList { get; }

    internal ClipTrack[] Tracks { get; }

    internal ClipExit[] Exits { get; }
}
