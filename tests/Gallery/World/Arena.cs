/*
 * Lays out one arena from the models below its name: ground, wall, background, pickups, drops,
 * feed and small decoration. Everything scattered shares the list of taken circles and one random
 * sequence. AddFeed and AddDecoration place things only where IsFree finds room, so whatever they
 * must avoid has to be entered first, through Keep, AddPickup or KeepShadows. AddGround comes
 * before AddDecoration, which asks the ground how far the shore is when it chooses clumps.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Models;
using Ostrel.Util;

namespace Gallery.World;

/// <summary>One arena's ground, wall and decoration, with feed lying about.</summary>
internal sealed class Arena
{
    private static readonly string[] FeedKinds = ["Berry", "Cookie", "Ring", "Sweet"];
    /// <summary>
    /// Indices into FeedKinds, repeated as weights: a draw gives each of the first three kinds 2
    /// times in 7 and Sweet once.
    /// </summary>
    private static readonly int[] FeedChances = [0, 0, 1, 1, 2, 2, 3];

    private readonly ModelLibrary _models;
    private readonly string _name;
    private readonly string _file;
    /// <summary>
    /// The fixed seed makes the same calls give the same picture. An additional draw anywhere
    /// shifts all that are placed after it.
    /// </summary>
    private readonly Random _chance = new(11);
    private readonly float _unit;
    /// <summary>
    /// Circles on the ground, with Z stored as Y.
    /// </summary>
    private readonly List<(Vector2 Place, float Radius)> _taken = [];
    private GroundPlane? _ground;

    /// <param name="models">Where its models come from.</param>
    /// <param name="name">Its file below Arenas/.</param>
    /// <param name="unit">Size of feed and pickups; they grow with the player.</param>
    public Arena(ModelLibrary models, string name, float unit)
    {
        (_models, _name, _file, _unit) = (models, name, $"Arenas/{name}", unit);
    }

    public void AddGround(float halfWidth, float north, float halfDepth = 100)
    {
        // The centre lies half a depth south of the northern edge: north 20 and a half depth of
        // 100 put it at -80, reaching from -180 to 20.
        _ground = ObjectUtil.LoadAndInstantiate<GroundPlane>($"Lands/{_name}", null, new Vector3(0, 0, north - halfDepth))
            ?? throw new ArgumentException($"There is no land {_name}");
        _ground.HalfSize = new Vector2(halfWidth, halfDepth);
    }

    public void AddWall(float z, int blocks)
    {
        // Places 2 * blocks + 1 blocks, in alternating colours: 2 gives five, with X from -7.2 to
        // 9.2.
        for (int i = -blocks; i <= blocks; i++)
        {
            var block = Place((i & 1) == 0 ? "Wall" : "PaleWall", new Vector3(i * 4.1f + 1, 0, z), 1, 0);
            block.Add<BlobShadow>().Radius = 3.1f;
        }
    }

    public void AddBackground(float z, int count)
    {
        // At least one model whose name begins with Large is needed, since its count is a divisor
        // below.
        var large = Names("Large");
        for (int i = -2; i < count; i++)
        {
            var place = new Vector3(-15 + i * 5.1f + MathF.Sin(i * 3.3f), 0, z + 3.6f + (i & 1));
            // Stepping by 5 modulo 7 visits 0, 5, 3, 1, 6, 4, 2 before it repeats, so neighbours
            // differ more than in plain order. Sines vary place, size and turn without drawing
            // from the random sequence.
            var tree = Place(large[(i + 2) * 5 % 7 % large.Length], place, 0.85f + 0.2f * MathF.Sin(i * 1.7f), 17 * MathF.Sin(i * 5));
            tree.Add<BlobShadow>().Radius = 1.6f;
        }

        for (int i = -2; i < 9; i++) Place("Cloud", new Vector3(-13 + i * 4.6f, -20, z + 25 + MathF.Sin(i * 2.1f) * 3.5f), 0.9f + 0.3f * MathF.Sin(i * 1.7f), 0);
    }

    public void AddPickup(string name, float x, float z, float turn)
    {
        var pickup = Show.Model(_models.Find($"Pickups/{name}")!, new Vector3(x, 2.3f * _unit, z), Space.FromEuler(28, turn, 0), 1.15f * _unit);
        pickup.Add<BlobShadow>().Radius = 1.3f;
        pickup.Add<GroundGlow>().Radius = 2.1f;
        // Seen from the south at 45 degrees, a model lifted by 2.3 units covers ground about as
        // far north of it, so the circle is shifted that way.
        Keep(new Vector2(x, z + 2.2f * _unit), 2.3f * _unit);
    }

    public void AddDrop(float x, float z, float size, float turn)
    {
        var mesh = _models.Find("Feed/Drop", "main #B07BFF light #F0E2FF gloss .8")!;
        // Takes no place by itself; KeepShadows has to run afterwards for feed to avoid it.
        Show.Model(mesh, new Vector3(x, 0, z), Space.FromEuler(0, turn, 0), size).Add<BlobShadow>().Radius = 0.85f;
    }

    /// <summary>Keeps feed and decoration away from a place.</summary>
    public void Keep(Vector2 place, float radius) => _taken.Add((place, radius));

    public void KeepShadows(Host host)
    {
        // Covers each shadow in the host, whoever put it there, and so only what exists at the
        // time of the call. The radius is scaled with its object.
        foreach (var shadow in host.FindAll<BlobShadow>())
            Keep(new Vector2(shadow.Transform.Position.X, shadow.Transform.Position.Z), shadow.Radius * shadow.Transform.LocalScale.X);
    }

    // A patch of the ground holds one kind: mixed at random it would be confetti.
    public void AddFeed(float wide, float deep, float top)
    {
        // Carries over from patch to patch, also into the next row, so successive patches differ;
        // a patch and the one north of it may still match.
        int last = -1;
        for (float z = -deep; z < top; z += 7.5f * _unit)
        {
            for (float x = -wide; x < wide; x += 6.5f * _unit)
            {
                int kind;
                do kind = FeedChances[_chance.Next(FeedChances.Length)];
                while (kind == last);
                last = kind;
                // One patch in eight stays empty, the others want 4 to 6 pieces. The 40 tries end
                // the search where there is no room, leaving fewer.
                int wanted = _chance.Next(8) == 0 ? 0 : 4 + _chance.Next(3);
                for (int tries = 0; tries < 40 && wanted > 0; tries++)
                {
                    var place = new Vector2(x + _chance.NextSingle() * 5.2f * _unit, z + _chance.NextSingle() * 6 * _unit);
                    // With the 0.9 kept around each piece, centres are at least 1.52 units apart.
                    if (place.Y > top || !IsFree(place, 0.62f * _unit)) continue;
                    Place(FeedKinds[kind], new Vector3(place.X, 0, place.Y), _unit, _chance.Next(360)).Add<BlobShadow>().Radius = 0.9f;
                    Keep(place, 0.9f * _unit);
                    wanted--;
                }
            }
        }
    }

    public void AddDecoration(int count, float wide, float deep, float top)
    {
        var small = Names("Small");
        // The count is of attempts: a spot that is taken is skipped, not replaced.
        for (int i = 0; i < count; i++)
        {
            var place = new Vector2((_chance.NextSingle() * 2 - 1) * wide, -deep + _chance.NextSingle() * (deep + top));
            if (!IsFree(place, 0.7f)) continue;
            var spot = new Vector3(place.X, 0, place.Y);
            // Clumps need wide room, small pieces fit into gaps. Beside earlier decoration, kept
            // at radius 2, a small piece needs 2.7 between centres and a clump 4.4.
            string name = IsFree(place, 2.4f) ? ClumpAt(spot) : small[i % small.Length];
            // Grows more slowly than feed: a unit of 4 only doubles it.
            float size = (0.9f + 0.3f * _chance.NextSingle()) * MathF.Sqrt(_unit);
            Place(name, spot, size, _chance.Next(360)).Add<BlobShadow>().Radius = 0.6f;
            Keep(place, 2);
        }
    }

    /// <summary>
    /// Without a ground the comparison with null is false, which gives Clump.
    /// </summary>
    private string ClumpAt(Vector3 place) => _ground?.ShoreDistanceAt(place) > 0 ? "UpperClump" : "Clump";

    private string[] Names(string kind) => [.. _models.NamesIn(_file).Where(name => name.StartsWith(kind))];

    private bool IsFree(Vector2 place, float gap) => !_taken.Any(taken => Vector2.Distance(taken.Place, place) < taken.Radius + gap);

    private SceneObject Place(string name, Vector3 position, float scale, float turn) =>
        Show.Model(_models.Find($"{_file}/{name}")!, position, Space.FromEuler(0, turn, 0), scale);
}
