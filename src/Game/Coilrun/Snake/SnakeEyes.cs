using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Coilrun.Snake;

/// <summary>
/// The eyes of a head. They look where it goes and a little to the camera, so that the pupils show from behind too, and their
/// lids stay on top as one sees them.
/// </summary>
public sealed class SnakeEyes : Component
{
    private const string EyeMark = "eye";
    private const float Ahead = 0.62f;
    private const float ToCamera = 0.8f;

    private static readonly Vector3 Camera = new(0, 0.7071f, -0.7071f);
    private static readonly Vector3 CameraUp = new(0, 0.7071f, 0.7071f);
    private static readonly Vector3 GlintShift = new(-0.3f, 0.26f, 0.26f);

    private readonly List<Eye> _eyes = [];

    /// <summary>The model whose marks say where eyes sit.</summary>
    public Model? Head { get; set; }

    public Mesh? EyeMesh { get; set; }

    public Mesh? GlintMesh { get; set; }

    /// <summary>Gives a head its eyes.</summary>
    public void Fit(Mesh head)
    {
        foreach (var eye in _eyes) eye.Place.SceneObject.Destroy();
        _eyes.Clear();
        foreach (var mark in head.Marks)
            if (mark.Name == EyeMark) _eyes.Add(Make(mark));
    }

    protected override void LateUpdate()
    {
        if (Head is not { Enabled: true } || _eyes.Count == 0) return;
        var forward = Head.Transform.Forward;
        var look = Vector3.Normalize(forward * Ahead + Camera * ToCamera);
        var glint = Space.Look(look + GlintShift);
        foreach (var eye in _eyes)
        {
            float side = MathF.Sign(eye.Place.Position.X - Head.Transform.Position.X);
            var up = Vector3.Transform(CameraUp, Quaternion.CreateFromAxisAngle(Camera, -side * eye.Slant * Space.Degree));
            eye.Place.Rotation = Space.Look(look, up);
            eye.Glint.Rotation = glint;
        }
    }

    private Eye Make(MeshMark mark)
    {
        var place = Add("eye", EyeMesh, Transform, mark.Size);
        place.LocalPosition = mark.Position;
        // The turn of a mark leans the lid towards the nose: bold when positive, friendly when negative.
        float lean = Space.DeltaAngle(0, Space.ToEuler(mark.Rotation).Z) * MathF.Sign(mark.Position.X);
        return new Eye(place, Add("glint", GlintMesh, place, 1), lean);
    }

    private Transform Add(string name, Mesh? mesh, Transform parent, float size)
    {
        var made = new SceneObject(name, parent) { Layer = SceneObject.Layer };
        made.Add<Model>().Mesh = mesh;
        made.Transform.LocalScale = new Vector3(size);
        return made.Transform;
    }

    private readonly record struct Eye(Transform Place, Transform Glint, float Slant);
}
