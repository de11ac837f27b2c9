using Engine.Overlay;

namespace Engine.Drawing;

/// <summary>Everything that one frame shows, as plain data. A window turns it into pixels; a run without one drops it.</summary>
public sealed class DrawList
{
    private readonly List<Shot> _kept = [];
    private Action<Texture>? _readers;

    /// <summary>One for each camera, in the order in which they draw.</summary>
    public List<Shot> Shots { get; } = [];

    /// <summary>What lies flat over the world: names above heads, then the canvases.</summary>
    public OverlayList Overlay { get; } = new();

    /// <summary>Pictures of models that the overlay shows and that wait to be drawn, a few in each frame.</summary>
    public List<Print> Prints { get; } = [];

    /// <summary>Gives the next frame as it stands in the window. Without one nobody ever draws it.</summary>
    public void Read(Action<Texture> done) => _readers += done;

    /// <summary>Whoever waits for the frame, for the window that has drawn it.</summary>
    public Action<Texture>? TakeReaders()
    {
        var readers = _readers;
        _readers = null;
        return readers;
    }

    internal void Clear()
    {
        Prints.Clear();
        Shots.Clear();
        Overlay.Clear();
    }

    internal Shot AddShot()
    {
        if (Shots.Count == _kept.Count) _kept.Add(new Shot(Overlay));
        var shot = _kept[Shots.Count];
        Shots.Add(shot);
        return shot;
    }
}
