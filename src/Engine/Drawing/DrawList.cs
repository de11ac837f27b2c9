namespace Engine.Drawing;

/// <summary>Everything that one frame shows, as plain data. A window turns it into pixels; a run without one drops it.</summary>
public sealed class DrawList
{
    private readonly List<Shot> _kept = [];

    /// <summary>One for each camera, in the order in which they draw.</summary>
    public List<Shot> Shots { get; } = [];

    internal void Clear() => Shots.Clear();

    internal Shot AddShot()
    {
        if (Shots.Count == _kept.Count) _kept.Add(new Shot());
        var shot = _kept[Shots.Count];
        Shots.Add(shot);
        return shot;
    }
}
