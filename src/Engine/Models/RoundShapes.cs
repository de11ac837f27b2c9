using System.Numerics;

namespace Engine.Models;

/// <summary>The ball of radius 1 and what is painted on it, lifted a little off its surface.</summary>
internal static class RoundShapes
{
    /// <summary>A ball from its top down to the height angle <paramref name="cut"/>, in degrees.</summary>
    public static Surface Ball(int segments, int rings, float cut)
    {
        var surface = Surface.Grid(rings, segments, isClosed: true, (ring, segment) =>
        {
            float height = (90 - (90 - cut) * (ring + 1) / rings) * Space.Degree;
            // Every second ring is turned by half a segment: triangles of even size look rounder.
            float around = (segment + (ring & 1) * 0.5f) * MathF.Tau / segments;
            var point = new Vector3(
                MathF.Cos(height) * MathF.Sin(around), MathF.Sin(height), MathF.Cos(height) * MathF.Cos(around));
            return (point, point);
        });
        int top = surface.Points.Count;
        surface.Add(Vector3.UnitY, Vector3.UnitY);
        for (int i = 0; i < segments; i++) surface.AddTriangle(top, i, (i + 1) % segments);
        return surface;
    }

    /// <summary>A round spot with so many corners; half its width and height in degrees.</summary>
    public static Surface Cap(Vector3 direction, Vector2 halfAngles, int segments, int rings, float turn, float lift)
    {
        var painter = new BallPainter(direction, lift);
        painter.Add(Vector2.Zero);
        for (int ring = 1; ring <= rings; ring++)
        {
            for (int i = 0; i < segments; i++)
            {
                float around = (i * 360f / segments + turn) * Space.Degree;
                painter.Add(new Vector2(MathF.Cos(around), MathF.Sin(around)) * halfAngles * ring / rings);
            }
        }

        var surface = painter.Surface;
        for (int i = 0; i < segments; i++)
        {
            int next = (i + 1) % segments;
            surface.AddTriangle(0, 1 + i, 1 + next);
            for (int ring = 1; ring < rings; ring++)
            {
                int inner = 1 + (ring - 1) * segments, outer = inner + segments;
                surface.AddQuad(inner + i, inner + next, outer + next, outer + i);
            }
        }

        return surface;
    }

    /// <summary>Any outline, its corners in degrees to the right and up of the direction: smiles, stars, zigzags.</summary>
    public static Surface Patch(Vector3 direction, float[] corners, float lift)
    {
        var painter = new BallPainter(direction, lift);
        int count = corners.Length / 2;
        var middle = Vector2.Zero;
        for (int i = 0; i < count; i++) middle += new Vector2(corners[2 * i], corners[2 * i + 1]) / count;
        painter.Add(middle);
        for (int i = 0; i < count; i++) painter.Add(new Vector2(corners[2 * i], corners[2 * i + 1]));
        for (int i = 0; i < count; i++) painter.Surface.AddTriangle(0, 1 + i, 1 + (i + 1) % count);
        return painter.Surface;
    }

    /// <summary>A strip over the top from side to side, <paramref name="reach"/> degrees down on each.</summary>
    public static Surface Belt(float offset, float width, int segments, float turn, float reach, float lift)
    {
        var turned = Matrix4x4.CreateRotationY(turn * Space.Degree);
        return Surface.Grid(segments + 1, 3, isClosed: false, (step, side) =>
        {
            float z = Math.Clamp(offset + (side - 1) * width / 2, -0.98f, 0.98f), radius = MathF.Sqrt(1 - z * z);
            float down = (2f * step / segments - 1) * reach * Space.Degree;
            var normal = Vector3.TransformNormal(new Vector3(radius * MathF.Sin(down), radius * MathF.Cos(down), z), turned);
            return (normal * (1 + lift), normal);
        });
    }

    /// <summary>Puts points on the ball by their angles from a direction.</summary>
    private sealed class BallPainter
    {
        private readonly Vector3 _ahead;
        private readonly Vector3 _right;
        private readonly Vector3 _up;
        private readonly float _lift;

        public BallPainter(Vector3 direction, float lift)
        {
            _ahead = Vector3.Normalize(direction);
            _right = Vector3.Normalize(Vector3.Cross(MathF.Abs(_ahead.Y) > 0.95f ? Vector3.UnitZ : Vector3.UnitY, _ahead));
            _up = Vector3.Cross(_ahead, _right);
            _lift = lift;
        }

        public Surface Surface { get; } = new();

        public void Add(Vector2 degrees)
        {
            float angle = degrees.Length() * Space.Degree;
            var way = Space.Normalize(degrees);
            var normal = _ahead * MathF.Cos(angle) + (_right * way.X + _up * way.Y) * MathF.Sin(angle);
            Surface.Add(normal * (1 + _lift), normal);
        }
    }
}
