using System.Numerics;
using Engine.Overlay;

namespace Engine.Drawing;

/// <summary>Models that pose together for a picture of themselves.</summary>
public sealed class Figure
{
    // Outlines of small things would else look drawn with a thicker pen than those of large ones.
    private const float LineWidth = 0.13f; // of the usual outline, for each unit of the view's height

    // Free room around, of the view's height: the outline needs some.
    private const float Margin = 0.02f;

    // As the arena is seen.
    private static readonly Quaternion View = Space.FromEuler(45, 0, 0);

    private readonly List<(Mesh Mesh, Matrix4x4 Place, float Scale)> _models = [];
    private readonly List<Vector3> _kept = [];

    public void Add(Mesh mesh, Vector3 position, Quaternion rotation, float scale = 1) => _models.Add((
        mesh,
        Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation) * Matrix4x4.CreateTranslation(position),
        scale));

    /// <summary>Keeps a point in the picture, so that several pictures fit each other.</summary>
    public void Keep(Vector3 point) => _kept.Add(point);

    /// <summary>All of it, as large as fits.</summary>
    internal Shot Photograph(float aspect)
    {
        var lens = Frame(aspect);
        var shot = new Shot(new OverlayList());
        shot.Begin(lens, layers: 0, target: null);
        shot.Background = Color.Clear;
        foreach (var (mesh, place, scale) in _models)
        {
            shot.Reach(Vector3.Transform(mesh.Center, place), mesh.Radius * scale);
            ref var copy = ref shot.BatchOf(mesh).Solid.Add();
            copy = new MeshCopy { Tint = Color.White.ToRgba32(), OutlineWidth = LineWidth * 2 * lens.HalfHeight };
            copy.SetPlace(place);
        }

        shot.Finish();
        return shot;
    }

    private Lens Frame(float aspect)
    {
        var lens = Lens.Orthographic(Vector3.Zero, View, 1, aspect);
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var point in _kept) Show(point);
        foreach (var (mesh, place, _) in _models)
            foreach (var vertex in mesh.Vertices) Show(Vector3.Transform(vertex.Position, place));

        if (_models.Count == 0) return lens;
        var (middle, size) = ((low + high) / 2, high - low);
        float height = MathF.Max(size.Y, size.X / aspect) * (1 + (2 * Margin));
        return Lens.Orthographic((lens.Right * middle.X) + (lens.Up * middle.Y), View, height / 2, aspect);

        void Show(Vector3 point)
        {
            var seen = new Vector2(Vector3.Dot(point, lens.Right), Vector3.Dot(point, lens.Up));
            (low, high) = (Vector2.Min(low, seen), Vector2.Max(high, seen));
        }
    }
}
