/*
 * Fills a host with chains of spheres that wander on circles and with spheres that lie still, as a
 * load for contacts and drawing. The constructor sets which layers search which, builds everything
 * and calls Move once, since the chain parts have no place until then. After that the caller
 * repeats Move, which advances a time of its own by a sixtieth of a second, whatever the host's
 * clock says.
 */
using System.Numerics;
using Engine;
using Engine.Contacts;
using Engine.Drawing;

namespace Benchmarks;

/// <summary>An arena full of moving chains and things that lie about, without any game.</summary>
internal sealed class Crowd
{
    public const int HeadLayer = 1;
    public const int BodyLayer = 2;
    public const int ThingLayer = 3;
    public const int MouthLayer = 4;
    public const int SenseLayer = 5;

    private const float PartDistance = 1.25f;

    private readonly List<Transform[]> _chains = [];
    private readonly float _halfSize;
    private float _time;

    public Crowd(Host host, int chains, int parts, int things, float halfSize)
    {
        _halfSize = halfSize;
        host.Contacts.Layers.Search(HeadLayer, HeadLayer, BodyLayer);
        host.Contacts.Layers.Search(MouthLayer, ThingLayer);
        host.Contacts.Layers.Search(SenseLayer, ThingLayer, HeadLayer);
        var mesh = host.Models.Find("Bodies/Plain");
        for (int i = 0; i < chains; i++) _chains.Add([.. Enumerable.Range(0, parts).Select(part => Add(part == 0 ? HeadLayer : BodyLayer, 1, mesh))]);
        foreach (var chain in _chains)
        {
            // Both senses are children of the head, so Move has to place only the parts of the
            // chain.
            AddSense(chain[0], MouthLayer, 3);
            AddSense(chain[0], SenseLayer, 12);
        }

        for (int i = 0; i < things; i++)
            Add(ThingLayer, 0.5f, mesh).Position = new Vector3(host.Chance.Range(-halfSize, halfSize), 0, host.Chance.Range(-halfSize, halfSize));
        Move();
    }

    /// <summary>Everything that moves, one step further along curves of its own.</summary>
    public void Move()
    {
        _time += 1 / 60f;
        for (int i = 0; i < _chains.Count; i++)
            for (int part = 0; part < _chains[i].Length; part++)
                _chains[i][part].Position = PlaceOf(i, _time * 12 - part * PartDistance);
    }

    private static void AddSense(Transform head, int layer, float radius) =>
        new SceneObject("sense", head) { Layer = layer }.Add<SphereCollider>().Radius = radius;

    private static Transform Add(int layer, float radius, Mesh? mesh)
    {
        var made = new SceneObject("part") { Layer = layer };
        made.Add<SphereCollider>().Radius = radius;
        made.Add<Model>().Mesh = mesh;
        return made.Transform;
    }

    /// <summary>
    /// A part's place depends only on its chain and the way it has gone. Parts lie 1.25 apart along
    /// the arc, so part 4 is where the head was 5 units earlier.
    /// </summary>
    private Vector3 PlaceOf(int chain, float way)
    {
        // Radii run from 12 to 30 in steps of 3: chain 8 gets 12 + 1 * 3 = 15. Taking the radius
        // off the half size below keeps the circle within the arena on both axes.
        float radius = 12 + chain % 7 * 3;
        var middle = new Vector3(MathF.Sin(chain * 2.4f), 0, MathF.Cos(chain * 1.7f)) * (_halfSize - radius);
        return middle + new Vector3(MathF.Sin(way / radius), 0, MathF.Cos(way / radius)) * radius;
    }
}
