using System.Numerics;
using Engine.Overlay;

namespace Engine.Drawing;

/// <summary>What one camera sees in one frame, as plain lists that are kept and filled anew.</summary>
public sealed class Shot(OverlayList labels)
{
    private readonly Dictionary<Mesh, MeshBatch> _batches = [];
    private readonly List<(float Distance, Drawable Drawable)> _onTop = [];
    private MeshBatch? _lastBatch;
    private float _nearest;
    private float _furthest;

    public Lens Lens { get; private set; }

    /// <summary>World to clip space, fitted to the depth of what is seen.</summary>
    public Matrix4x4 ToClip { get; private set; }

    /// <summary>Where the picture goes; none is the screen.</summary>
    public Texture? Target { get; private set; }

    /// <summary>What fills the picture first; none keeps what earlier cameras drew.</summary>
    public Color? Background { get; internal set; }

    /// <summary>None when the camera sees no ground; then there are no shadows either.</summary>
    public Surroundings? Surroundings { get; set; }

    public List<MeshBatch> Meshes { get; } = [];

    public List<QuadBatch> Quads { get; } = [];

    public FlatList<GroundSpot> Shadows { get; } = new();

    public FlatList<GroundSpot> Glows { get; } = new();

    /// <summary>Where texts of the world go, which lie over it.</summary>
    public OverlayList Labels => labels;

    /// <summary>The layers it shows, one bit each.</summary>
    internal int Layers { get; private set; }

    /// <summary>Where the copies of a mesh are gathered.</summary>
    public MeshBatch BatchOf(Mesh mesh)
    {
        if (_lastBatch?.Mesh == mesh) return _lastBatch;
        if (!_batches.TryGetValue(mesh, out var batch))
        {
            batch = new MeshBatch(mesh);
            _batches.Add(mesh, batch);
            Meshes.Add(batch);
        }

        return _lastBatch = batch;
    }

    /// <summary>Where quads with a texture are gathered; see <see cref="QuadBatch"/>.</summary>
    public QuadBatch QuadsOf(Texture? texture, bool isOnTop = false)
    {
        foreach (var batch in Quads)
            if (batch.Texture == texture && batch.IsOnTop == isOnTop) return batch;
        var made = new QuadBatch(texture, isOnTop);
        Quads.Add(made);
        return made;
    }

    internal void Begin(Lens lens, int layers, Texture? target)
    {
        Lens = lens;
        Layers = layers;
        Target = target;
        Surroundings = null;
        _nearest = float.MaxValue;
        _furthest = float.MinValue;
        foreach (var batch in Meshes) batch.Clear();
        foreach (var batch in Quads) batch.Corners.Clear();
        Shadows.Clear();
        Glows.Clear();
        _onTop.Clear();
    }

    /// <summary>Takes a drawable in when the camera sees it.</summary>
    internal bool TakesIn(Drawable drawable, int layer, Vector3 center, float radius)
    {
        if ((Layers & (1 << layer)) == 0 || !Lens.Sees(center, radius, out float distance)) return false;
        Reach(distance, radius);
        if (drawable.IsOnTop) _onTop.Add((distance, drawable));
        else drawable.AddTo(this);
        return true;
    }

    /// <summary>Sees to it that a sphere lies within the depth of the picture.</summary>
    internal void Reach(Vector3 center, float radius) => Reach(Vector3.Dot(center - Lens.Position, Lens.Forward), radius);

    internal void Finish()
    {
        // Far ones first, so that the nearer name stays readable where two overlap.
        _onTop.Sort(static (a, b) => b.Distance.CompareTo(a.Distance));
        foreach (var (_, drawable) in _onTop) drawable.AddTo(this);
        FitDepth();
    }

    private void Reach(float distance, float radius)
    {
        _nearest = MathF.Min(_nearest, distance - radius);
        _furthest = MathF.Max(_furthest, distance + radius);
    }

    // The game's clipping planes may be 140,000 units apart. Fitted to what is there, the depth buffer stays exact.
    private void FitDepth()
    {
        const float Margin = 1;
        float near = MathF.Max(_nearest - Margin, Lens.Near), far = MathF.Min(_furthest + Margin, Lens.Far);
        if (near > far) (near, far) = (0, 1);
        if (Lens.IsPerspective) near = MathF.Max(near, MathF.Max(0.05f, far / 5000));
        ToClip = Lens.ToClip(near, MathF.Max(far, near + Margin));
    }
}
