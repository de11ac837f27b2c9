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
    /// <summary>The marks on a head where eyes sit.</summary>
    public const string Mark = "eye";

    private const float Ahead = 0.62f;
    private const float ToCamera = 0.8f;

    private static readonly Vector3 Camera = new(0, 0.7071f, -0.7071f);
    private static readonly Vector3 CameraUp = new(0, 0.7071f, 0.7071f);
    private static readonly Vector3 GlintShift = new(-0.3f, 0.26f, 0.26f);

    // Feelings show at the far zoom too, where an eye of the usual size is a dot.
    private const float FeltSize = 1.3f;

    private static readonly Vector3 FeltLift = new(0, 0.3f, -0.1f);

    private readonly List<Eye> _eyes = [];
    private EMood _mood;

    /// <summary>The model whose marks say where eyes sit.</summary>
    public Model? Head { get; set; }

    public Mesh? EyeMesh { get; set; }

    /// <summary>What a skin has in place of the usual calm eyes.</summary>
    public Mesh? SkinEyeMesh { get; set; }

    public Mesh? HungryMesh { get; set; }

    public Mesh? WorriedMesh { get; set; }

    public Mesh? GlintMesh { get; set; }

    public EMood Mood
    {
        get => _mood;
        set
        {
            if (_mood == value) return;
            _mood = value;
            foreach (var eye in _eyes) Show(eye);
        }
    }

    /// <summary>Gives a head its eyes.</summary>
    public void Fit(Mesh head)
    {
        foreach (var eye in _eyes) eye.Place.SceneObject.Destroy();
        _eyes.Clear();
        foreach (var mark in head.Marks)
            if (mark.Name == Mark) _eyes.Add(Make(mark));
    }

    /// <summary>Where an eye looks on a head that looks ahead, and where its glint sits.</summary>
    /// <param name="forward">The way of the head.</param>
    /// <param name="side">-1 for the eye on the left of the screen, 1 on the right.</param>
    /// <param name="slant">How far the lid leans to the nose, in degrees.</param>
    public static (Quaternion Eye, Quaternion Glint) Gaze(Vector3 forward, float side, float slant)
    {
        var look = Vector3.Normalize(forward * Ahead + Camera * ToCamera);
        var up = Vector3.Transform(CameraUp, Quaternion.CreateFromAxisAngle(Camera, -side * slant * Space.Degree));
        return (Space.Look(look, up), Space.Look(look + GlintShift));
    }

    /// <summary>The turn of a mark leans the lid towards the nose: bold when positive, friendly when negative.</summary>
    public static float LeanOf(in MeshMark mark) =>
        Space.DeltaAngle(0, Space.ToEuler(mark.Rotation).Z) * MathF.Sign(mark.Position.X);

    protected override void LateUpdate()
    {
        if (Head is not { Enabled: true } || _eyes.Count == 0) return;
        var forward = Head.Transform.Forward;
        foreach (var eye in _eyes)
        {
            float side = MathF.Sign(eye.Place.Position.X - Head.Transform.Position.X);
            (eye.Place.Rotation, eye.Glint.Rotation) = Gaze(forward, side, eye.Slant + SlantOf(_mood));
        }
    }

    private static float SlantOf(EMood mood) => mood switch
    {
        EMood.Hungry => 26,
        EMood.Worried => -24,
        _ => 0,
    };

    private void Show(Eye eye)
    {
        eye.Look.Mesh = _mood switch
        {
            EMood.Hungry => HungryMesh,
            EMood.Worried => WorriedMesh,
            _ => SkinEyeMesh ?? EyeMesh,
        };
        bool isCalm = _mood == EMood.Calm;
        eye.Place.LocalScale = new Vector3(eye.Size * (isCalm ? 1 : FeltSize));
        eye.Place.LocalPosition = isCalm ? eye.Seat : eye.Seat + FeltLift;
    }

    private Eye Make(MeshMark mark)
    {
        var place = Add("eye", EyeMesh, Transform, mark.Size);
        var eye = new Eye(place, place.SceneObject.Get<Model>()!, Add("glint", GlintMesh, place, 1), mark.Position, mark.Size, LeanOf(mark));
        Show(eye);
        return eye;
    }

    private Transform Add(string name, Mesh? mesh, Transform parent, float size)
    {
        var made = new SceneObject(name, parent) { Layer = SceneObject.Layer };
        made.Add<Model>().Mesh = mesh;
        made.Transform.LocalScale = new Vector3(size);
        return made.Transform;
    }

    private readonly record struct Eye(Transform Place, Model Look, Transform Glint, Vector3 Seat, float Size, float Slant);
}
