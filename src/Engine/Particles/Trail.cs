using System.Numerics;
using Engine.Drawing;

namespace Engine.Particles;

/// <summary>The band that an object leaves behind in the world as it moves.</summary>
public sealed class Trail : Drawable
{
    private const int MostPoints = 64;
    private const float LeastStep = 1f / 48; // of its seconds: it never needs more points than there are

    private readonly (Vector3 Position, double Time)[] _points = new (Vector3, double)[MostPoints];
    private int _count;

    /// <summary>How long a piece of it stays.</summary>
    public float Seconds { get; set; } = 0.3f;

    /// <summary>The width of the newest piece, in world units.</summary>
    public float StartWidth { get; set; } = 1;

    /// <summary>The width of the oldest piece.</summary>
    public float EndWidth { get; set; }

    /// <summary>From the object (0) to the oldest piece (1).</summary>
    public Gradient Color { get; set; } = Gradient.Even(Engine.Color.White, Engine.Color.Clear);

    /// <summary>0 covers what lies behind like paint, 1 adds to it like light.</summary>
    public float Glow { get; set; }

    /// <summary>Takes away what is there, for an object that was put elsewhere.</summary>
    public void Clear() => _count = 0;

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Clear();
    }

    protected override void LateUpdate()
    {
        double now = Host.Clock.Time;
        int gone = 0;
        // One piece that is over stays, so that the end moves smoothly.
        while (gone + 1 < _count && now - _points[gone + 1].Time >= Seconds) gone++;
        _count -= gone;
        Array.Copy(_points, gone, _points, 0, _count);

        // The newest point goes with the object until it is far enough from the one before.
        bool isFarEnough = _count < 2 || _points[_count - 1].Time - _points[_count - 2].Time >= Seconds * LeastStep;
        if (isFarEnough && _count < MostPoints) _count++;
        _points[_count - 1] = (Transform.Position, now);
        MarkResized();
    }

    protected override (Vector3 Center, float Radius) Surround()
    {
        if (_count == 0) return (Transform.Position, 0);
        var (low, high) = (_points[0].Position, _points[0].Position);
        for (int i = 1; i < _count; i++)
            (low, high) = (Vector3.Min(low, _points[i].Position), Vector3.Max(high, _points[i].Position));
        return ((low + high) / 2, Vector3.Distance(low, high) / 2 + MathF.Max(StartWidth, EndWidth));
    }

    protected internal override void AddTo(Shot shot)
    {
        var corners = shot.QuadsOf(null).Corners;
        var older = default(Edge);
        for (int i = 0; i < _count; i++)
        {
            var way = _points[Math.Min(i + 1, _count - 1)].Position - _points[Math.Max(i - 1, 0)].Position;
            var edge = EdgeAt(i, Space.Normalize(Vector3.Cross(shot.Lens.Forward, way)));
            if (i > 0) Add(corners.Add(4), older, edge);
            older = edge;
        }
    }

    private static void Add(Span<QuadCorner> four, in Edge older, in Edge newer)
    {
        // Only the sides are soft: along the band every corner lies in the middle of the dot.
        four[0] = new QuadCorner { Position = older.Center - older.Left, Uv = new Vector2(0, 1), Color = older.Color };
        four[1] = new QuadCorner { Position = newer.Center - newer.Left, Uv = new Vector2(0, 1), Color = newer.Color };
        four[2] = new QuadCorner { Position = newer.Center + newer.Left, Uv = new Vector2(0, -1), Color = newer.Color };
        four[3] = new QuadCorner { Position = older.Center + older.Left, Uv = new Vector2(0, -1), Color = older.Color };
    }

    private Edge EdgeAt(int i, Vector3 left)
    {
        float age = Math.Clamp((float)((_points[_count - 1].Time - _points[i].Time) / Seconds), 0, 1);
        float width = StartWidth + (EndWidth - StartWidth) * age;
        return new Edge(_points[i].Position, left * (width / 2), ParticleQuad.Pack(Color.Evaluate(age), Glow));
    }

    private readonly record struct Edge(Vector3 Center, Vector3 Left, uint Color);
}
