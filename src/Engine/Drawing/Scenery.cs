namespace Engine.Drawing;

/// <summary>
/// All that can be seen in the world. Once a frame it finds what each camera sees and writes that into the draw list.
/// </summary>
public sealed class Scenery(Host host)
{
    private readonly List<Drawable> _drawables = [];
    private readonly List<Camera> _cameras = [];
    private readonly List<GroundPlane> _grounds = [];
    private readonly List<Drawable> _changed = [];

    internal void Add(Drawable drawable)
    {
        drawable.ScenerySlot = _drawables.Count;
        _drawables.Add(drawable);
    }

    internal void Remove(Drawable drawable)
    {
        // The last one takes the free place: thousands come and go.
        int slot = drawable.ScenerySlot;
        var last = _drawables[^1];
        _drawables[slot] = last;
        last.ScenerySlot = slot;
        _drawables.RemoveAt(_drawables.Count - 1);
        drawable.ScenerySlot = -1;
    }

    internal void Add(Camera camera) => _cameras.Add(camera);

    internal void Remove(Camera camera) => _cameras.Remove(camera);

    internal void Add(GroundPlane ground) => _grounds.Add(ground);

    internal void Remove(GroundPlane ground) => _grounds.Remove(ground);

    /// <summary>Fills the draw list, then tells each object whose state changed that it is hidden or shown.</summary>
    internal void Draw(DrawList list)
    {
        list.Clear();
        foreach (var camera in InOrder()) camera.Open(list.AddShot(), _grounds);
        foreach (var drawable in _drawables) Show(drawable, list.Shots);
        foreach (var shot in list.Shots) shot.Finish();

        // Only now: whoever hears of it may remove or add others.
        foreach (var drawable in _changed) TellSeen(drawable);
        _changed.Clear();
    }

    private void Show(Drawable drawable, List<Shot> shots)
    {
        try
        {
            if (drawable.ShowTo(shots)) _changed.Add(drawable);
        }
        catch (Exception e) when (host.SurvivesEachFrame(e, drawable))
        {
        }
    }

    private void TellSeen(Drawable drawable)
    {
        try
        {
            drawable.TellSeen();
        }
        catch (Exception e) when (host.Survives(e, drawable))
        {
        }
    }

    // Cameras are few and their order rarely changes, so sorting in place costs nothing and keeps equal ones as they were added.
    private List<Camera> InOrder()
    {
        for (int i = 1; i < _cameras.Count; i++)
            for (int j = i; j > 0 && _cameras[j].ComesBefore(_cameras[j - 1]); j--)
                (_cameras[j], _cameras[j - 1]) = (_cameras[j - 1], _cameras[j]);
        return _cameras;
    }
}
