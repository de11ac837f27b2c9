using Engine.Drawing;

namespace Engine.Overlay;

/// <summary>
/// All that lies flat over the world in one frame: names above heads, then the canvases. Later stamps cover earlier ones.
/// </summary>
public sealed class OverlayList
{
    private readonly List<OverlayRun> _runs = [];

    public FlatList<Stamp> Stamps { get; } = new();

    public IReadOnlyList<OverlayRun> Runs => _runs;

    internal void Clear()
    {
        Stamps.Clear();
        _runs.Clear();
    }

    /// <summary>Room for one more stamp that shows a part of a texture. Set all of it but the kind.</summary>
    internal ref Stamp Add(EStamp kind, Texture? texture = null)
    {
        Extend(kind == EStamp.Glyph ? texture : null, kind == EStamp.Picture ? texture : null);
        ref var stamp = ref Stamps.Add();
        stamp = default;
        stamp.Form.X = (float)kind;
        stamp.Sweep.Y = 1;
        return ref stamp;
    }

    /// <summary>Adds all that another list shows, but fainter.</summary>
    internal void Add(OverlayList other, float alpha)
    {
        foreach (var run in other._runs)
        {
            foreach (ref readonly var stamp in other.Stamps.Items.Slice(run.Start, run.Count))
            {
                Extend(run.Glyphs, run.Pictures);
                Stamps.Add() = stamp.Fade(alpha);
            }
        }
    }

    /// <summary>Takes back all stamps but the first ones.</summary>
    internal void Cut(int count)
    {
        Stamps.Cut(count);
        while (_runs is [.., var last] && last.Start + last.Count > count)
        {
            _runs.RemoveAt(_runs.Count - 1);
            if (last.Start < count) _runs.Add(last with { Count = count - last.Start });
        }
    }

    // A run ends only where a texture takes the place of another one.
    private void Extend(Texture? glyphs, Texture? pictures)
    {
        if (_runs is [.., var last] && Fit(last.Glyphs, glyphs) && Fit(last.Pictures, pictures))
            _runs[^1] = new OverlayRun(last.Start, last.Count + 1, glyphs ?? last.Glyphs, pictures ?? last.Pictures);
        else
            _runs.Add(new OverlayRun(Stamps.Count, 1, glyphs, pictures));
    }

    private static bool Fit(Texture? bound, Texture? needed) => bound is null || needed is null || bound == needed;
}
