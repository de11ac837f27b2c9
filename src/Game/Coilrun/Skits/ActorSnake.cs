using System.Numerics;
using Coilrun.Skin;
using Coilrun.Snake;
using Engine;
using Engine.Content;
using Engine.Drawing;
using Engine.Motion;

namespace Coilrun.Skits;

/// <summary>
/// A snake that plays a part: it crawls along its course and has feelings, bites, turns its head and jumps when its template says so.
/// What its element holds goes with its head.
/// </summary>
[OwnPlace(typeof(Transform))]
public sealed class ActorSnake : Component, IActor
{
    private const float Neck = 1.37f; // from the head to the next part, times the size
    private const float Ahead = 0.3f; // where the head looks
    private const float Lag = 0.035f; // seconds by which each part follows a jump
    private const float GulpSpeed = 11; // parts a second
    private const float BellyPart = 2.5f;
    private const int Thin = 4; // parts at the end

    private readonly List<Transform> _parts = [];
    private Course _course = null!; // made with the object, like all below
    private Moment[] _lengths = [];
    private SnakeEyes _eyes = null!;
    private Animator _animator = null!;
    private string _feeling = "";
    private string _lids = "";

    /// <summary>Its shape and colouring, as in "Car/Taxi"; "Lemon" is a shape in its own colours.</summary>
    [Names("skin")]
    public string Skin { get; init; } = "Coral";

    /// <summary>How many parts it has, head and tail included.</summary>
    public int Parts { get; init; } = 8;

    /// <summary>The radius of its body.</summary>
    public IReadOnlyList<Moment> Size { get; init; } = [];

    /// <summary>The points of the ground through which it crawls, x and z each.</summary>
    public IReadOnlyList<Vector2> Course { get; init; } = null!;

    /// <summary>At which point its head is, counted from 0: "0 1, 2.5 3" takes it from the second one to the fourth.</summary>
    public IReadOnlyList<Moment> At { get; init; } = [];

    /// <summary>Degrees by which the head turns away from its way: down, to its right, onto its side.</summary>
    public IReadOnlyList<Moment> Looks { get; init; } = [];

    /// <summary>How high it is above the ground; the body follows the head.</summary>
    public IReadOnlyList<Moment> Jumps { get; init; } = [];

    public IReadOnlyList<Feeling> Feels { get; init; } = [];

    /// <summary>The seconds at which it bites.</summary>
    public IReadOnlyList<float> Bites { get; init; } = [];

    /// <summary>When something large begins its way through the body, and how much thicker that gets.</summary>
    public IReadOnlyList<Moment> Gulps { get; init; } = [];

    /// <summary>How much thicker it is where its belly would be.</summary>
    public IReadOnlyList<Moment> Belly { get; init; } = [];

    public void Act(float before, float now)
    {
        float size = Moment.At(Size, now, 1f), head = Moment.At(_lengths, now, _course.LengthTo(Course.Count - 1));
        for (int i = 0; i < _parts.Count; i++)
        {
            float behind = i == 0 ? 0 : (Neck + ((i - 1) * SkinFigure.Gap)) * size;
            var place = _course.PlaceAt(head - behind);
            var ahead = _course.PlaceAt(head - behind + (Ahead * size)) - place;
            float height = Moment.At(Jumps, now - (i * Lag), 0f);
            _parts[i].LocalPosition = place + new Vector3(0, height, 0);
            _parts[i].LocalRotation = Space.Look(ahead);
            _parts[i].LocalScale = new Vector3(size * ThicknessOf(i, now));
        }

        _parts[0].LocalRotation *= Space.FromEuler(Moment.At(Looks, now, Vector3.Zero));
        Feel(now);
        foreach (float second in Bites)
            if (second > before && second <= now) _animator.Play("Eat");
    }

    protected override void OnCreated()
    {
        _course = new Course(Course);
        _lengths = [.. At.Select(moment => moment with { Value = new Vector3(_course.LengthTo(moment.Value.X)) })];
        var held = Transform.Children.ToArray();
        var look = SkinLook.Parse(Skin);
        var shapes = SkinMeshData.Load(Host.Models, look);
        _lids = $"main {look.MainColor(Host.Models)}";
        AddHead(shapes?.GetMesh(EPartType.Head, 0));
        for (int i = 1; i < Parts; i++)
            _parts.Add(Add(Transform, shapes?.GetMesh(i == Parts - 1 ? EPartType.Tail : EPartType.Body, 0, i), shadow: 1.5f));
        foreach (var child in held) child.SetParent(_parts[0], keepWorldPlace: false);
    }

    private void AddHead(Mesh? head)
    {
        _parts.Add(new SceneObject("Head", Transform) { Layer = SceneObject.Layer }.Transform);
        var face = Add(_parts[0], head, shadow: 1.9f).SceneObject;
        _eyes = face.Add<SnakeEyes>();
        _eyes.Head = face.Get<Model>();
        _eyes.GlintMesh = Host.Models.Find("Eyes/Glint");
        _animator = face.Add<Animator>();
        _animator.Clips = Host.Content.Get<ClipFile>("Snake/Head");
    }

    private Transform Add(Transform parent, Mesh? mesh, float shadow)
    {
        var made = new SceneObject("Part", parent) { Layer = SceneObject.Layer };
        made.Add<Model>().Mesh = mesh;
        made.Add<BlobShadow>().Radius = shadow;
        return made.Transform;
    }

    private float ThicknessOf(int part, float now)
    {
        float nearEnd = MathF.Max(0, part - (Parts - 1 - Thin)) / Thin;
        float thickness = part == Parts - 1 ? 1 : 1 - (0.3f * nearEnd * nearEnd);
        if (part == 0) return thickness;
        thickness *= Bulge(Moment.At(Belly, now, 1f), part - BellyPart);
        foreach (var gulp in Gulps)
            if (now >= gulp.Time) thickness *= Bulge(gulp.Value.X, part - ((now - gulp.Time) * GulpSpeed));
        return thickness;
    }

    private static float Bulge(float thickness, float partsAway) => 1 + ((thickness - 1) * MathF.Exp(-partsAway * partsAway / 2));

    private void Feel(float now)
    {
        string eyes = Feels.LastOrDefault(feeling => feeling.Time <= now).Eyes ?? "Plain";
        if (eyes == _feeling || _eyes.Head?.Mesh is not { } head) return;
        _feeling = eyes;
        _eyes.EyeMesh = _eyes.HungryMesh = _eyes.WorriedMesh = Host.Models.Find($"Eyes/{eyes}", _lids);
        _eyes.Mood = Enum.TryParse(eyes, out EMood mood) ? mood : EMood.Calm;
        _eyes.Fit(head);
    }
}
