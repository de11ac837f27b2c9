using System.Numerics;
using Engine;
using Engine.Drawing;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>
/// What stands on one arena's ground: its wall of blocks, small things inside, and behind the wall a world that grows sparser up
/// to the horizon. It looks the same each time.
/// </summary>
public sealed class FieldScenery : BehaviourBase
{
    private const float BlockLength = 4.1f;
    private const float TreeGap = 5.1f;
    private const float CloudGap = 4.6f;
    private const float Depth = 20; // of the clouds below the ground
    private const float GroupSize = 30; // length of the square whose things are drawn as one

    // Behind the wall the boss has its way. Nothing may stand on it that is more than a puddle.
    private const float WayStart = 15;
    private const float WayEnd = 40;

    private readonly Dictionary<(int X, int Z), ModelGroup> _groups = [];
    private Chance _chance = new(0);

    /// <summary>The blocks of the wall, in turn. Set by the template like the settings below.</summary>
    public IReadOnlyList<Mesh> Blocks { get; init; } = [];

    /// <summary>What lies about inside the walls.</summary>
    public IReadOnlyList<Mesh> Small { get; init; } = [];

    /// <summary>Flat and wide, with small things round it: what belongs to the first colour of the ground.</summary>
    public Mesh? Clump { get; init; }

    /// <summary>The same on the second colour.</summary>
    public Mesh? UpperClump { get; init; }

    /// <summary>What stands behind the walls.</summary>
    public IReadOnlyList<Mesh> Large { get; init; } = [];

    /// <summary>What looks over the walls.</summary>
    public IReadOnlyList<Mesh> Watchers { get; init; } = [];

    /// <summary>Lie flat behind the walls, like ponds.</summary>
    public IReadOnlyList<Mesh> Flat { get; init; } = [];

    public Mesh? Cloud { get; init; }

    /// <summary>All of it stands on this.</summary>
    public GroundPlane Plane { get; init; } = null!;

    /// <summary>From the middle to the inner side of a wall.</summary>
    public float HalfSize { get; init; } = 200;

    /// <summary>Length of the square that holds one clump.</summary>
    public float ClumpGap { get; init; } = 17;

    /// <summary>Makes room for something else.</summary>
    public void Clear(Predicate<Vector3> isNeeded)
    {
        foreach (var group in _groups.Values) group.Remove(isNeeded);
    }

    protected override void OnCreated()
    {
        _chance = new Chance(1);
        AddClumps();
        for (int side = 0; side < 4; side++) AddSide(Space.FromEuler(0, side * 90, 0), side * 90);
        AddWorld();
        AddClouds();
    }

    private void AddClumps()
    {
        const float Margin = 4; // from the wall, and from the next clump
        for (float z = -HalfSize + Margin; z < HalfSize - ClumpGap + Margin; z += ClumpGap)
            for (float x = -HalfSize + Margin; x < HalfSize - ClumpGap + Margin; x += ClumpGap)
                AddClump(new Vector3(x + Draw(0, ClumpGap - Margin), 0, z + Draw(0, ClumpGap - Margin)));
    }

    private void AddClump(Vector3 middle)
    {
        // None lies on a shore.
        const float Radius = 2;
        const float SmallRadius = 0.7f;
        float shore = ShoreDistanceAt(middle);
        if (MathF.Abs(shore) < Radius || (shore > 0 ? UpperClump : Clump) is not { } mesh) return;
        Add(mesh, middle, Draw(0.8f, 1.35f), Draw(0, 360), shadow: 1.2f);
        float turn = Draw(0, MathF.Tau);
        for (int i = _chance.Range(2, 6); i > 0; i--)
        {
            turn += Draw(0.5f, 1.1f);
            var (sin, cos) = MathF.SinCos(turn);
            var place = middle + (new Vector3(cos, 0, sin) * Draw(2.6f, 4.6f));
            if (MathF.Abs(ShoreDistanceAt(place)) > SmallRadius) AddSmall(place);
        }
    }

    private float ShoreDistanceAt(Vector3 place) => Plane.ShoreDistanceAt(Transform.TransformPoint(place));

    private void AddSmall(Vector3 place) => Add(Pick(Small), place, Draw(0.9f, 1.2f), Draw(0, 360), shadow: 0.6f);

    // Each side is built as the far one and turned into its place.
    private void AddSide(Quaternion turn, float angle)
    {
        for (int i = 0; i * BlockLength < (HalfSize * 2) + BlockLength && Blocks.Count > 0; i++)
        {
            var place = new Vector3((i * BlockLength) - HalfSize, 0, HalfSize + 1.3f);
            Add(Blocks[i % Blocks.Count], Vector3.Transform(place, turn), 1, angle, shadow: 3.1f);
        }

        for (float x = -HalfSize; x < HalfSize; x += TreeGap)
        {
            var place = Vector3.Transform(new Vector3(x + Draw(-1, 1), 0, HalfSize + 4.6f + Draw(0, 1)), turn);
            if (Watchers.Count > 0 && Draw(0, 1) < 0.3f) Add(Pick(Watchers), place, Draw(0.8f, 1.05f), angle + Draw(-20, 20), shadow: 1.6f);
            else if (Large.Count > 0) Add(Pick(Large), place, Draw(0.7f, 1.05f), Draw(0, 360), shadow: 1.6f);
        }
    }

    private void AddWorld()
    {
        const float Gap = 8;
        var (middle, reach) = (Plane.Transform.LocalPosition, Plane.HalfSize);
        for (float z = middle.Z - reach.Y; z < middle.Z + reach.Y - 2; z += Gap)
        {
            for (float x = middle.X - reach.X; x < middle.X + reach.X; x += Gap)
            {
                var place = new Vector3(x + Draw(0, Gap - 2), 0, z + Draw(0, Gap - 2));
                float away = MathF.Max(MathF.Abs(place.X), MathF.Abs(place.Z)) - HalfSize;
                if (away > 8 && Draw(0, 1) < MathF.Exp(-away / 40)) AddBeyond(place, away);
            }
        }
    }

    private void AddBeyond(Vector3 place, float away)
    {
        if (Flat.Count > 0 && Draw(0, 1) < 0.2f) Add(Pick(Flat), place, Draw(0.8f, 1.5f), Draw(0, 360), shadow: 0);
        else if (away is > WayStart and < WayEnd) AddSmall(place);
        else if (Large.Count > 0) Add(Pick(Large), place, Draw(0.9f, 1.4f), Draw(0, 360), shadow: 1.6f);
    }

    // Only the far side shows its sky. They hang below the ground, so that its edge cuts them off.
    private void AddClouds()
    {
        if (Cloud is null) return;
        var (middle, reach) = (Plane.Transform.LocalPosition, Plane.HalfSize);
        for (float x = middle.X - reach.X; x < middle.X + reach.X; x += CloudGap)
            Add(Cloud, new Vector3(x, -Depth, middle.Z + reach.Y + 25 + Draw(-3.5f, 3.5f)), Draw(0.6f, 1.2f), 0, shadow: 0);
    }

    private float Draw(float low, float high) => _chance.Range(low, high);

    private Mesh Pick(IReadOnlyList<Mesh> meshes) => meshes[_chance.Range(0, meshes.Count)];

    private void Add(Mesh mesh, Vector3 place, float scale, float turn, float shadow)
    {
        var square = ((int)MathF.Floor(place.X / GroupSize), (int)MathF.Floor(place.Z / GroupSize));
        if (!_groups.TryGetValue(square, out var group))
            _groups.Add(square, group = new SceneObject("Scenery", Transform).Add<ModelGroup>());
        group.Add(mesh, place, scale, turn, shadow);
    }
}
