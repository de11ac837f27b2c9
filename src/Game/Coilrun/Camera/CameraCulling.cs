using Engine;

namespace Coilrun;

/// <summary>
/// Hides what lies outside the camera's view box: one pass over everything a frame, in which each object's turn comes
/// a few times a second.
/// </summary>
public sealed class CameraCulling
{
    private readonly List<Entry> _entries = [];
    private int _added;

    public void Add(ICullable target, int frequencyPerSec)
    {
        Remove(target);
        double cycle = 1.0 / Math.Max(frequencyPerSec, 1);
        // Spread over the cycle, so that thousands of objects that came together don't take their turns together.
        double first = Host.Current.Clock.Time + cycle * (_added++ % 60 / 60.0);
        target.CullingSlot = _entries.Count;
        _entries.Add(new Entry(target, cycle, first));
    }

    public void Remove(ICullable target)
    {
        int slot = target.CullingSlot;
        if (slot < 0) return;
        var last = _entries[^1];
        _entries[slot] = last;
        last.Target.CullingSlot = slot;
        _entries.RemoveAt(_entries.Count - 1);
        target.CullingSlot = -1;
    }

    /// <summary>Checks those whose turn has come.</summary>
    public void Check(CameraManager camera, double time)
    {
        // From the last one down: a callback may remove the object itself, and then the last one takes its place.
        for (int i = _entries.Count - 1; i >= 0; i--)
        {
            if (i >= _entries.Count || _entries[i].NextTurn > time) continue;
            var entry = _entries[i];
            _entries[i] = entry with { NextTurn = time + entry.Cycle };
            Check(entry.Target, camera);
        }
    }

    private static void Check(ICullable target, CameraManager camera)
    {
        if (target.Owner.IsGone() || !target.Owner.IsActiveAndEnabled) return;
        bool isOutside = !camera.IsInViewrect(target.Owner.Transform.Position);
        if (isOutside == target.IsCulling) return;
        target.IsCulling = isOutside;
        target.EnableRenderers(!isOutside);
        target.OnChangeCulling?.Invoke(isOutside);
    }

    private readonly record struct Entry(ICullable Target, double Cycle, double NextTurn);
}
