using System.Numerics;
using Engine;
using Engine.Drawing;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>
/// What stands on one arena's ground: its wall of blocks, small things inside, trees and clouds outside. It looks the same each
/// time.
/// </summary>
public sealed class FieldScenery : BehaviourBase
{
    private const float BlockLength = 4.1f;
    private const float TreeGap = 5.1f;
    private const float CloudGap = 4.6f;
    private const float Depth = 20; // of the clouds below the ground

    private Chance _chance = new(0);

    /// <summary>The blocks of the wall, in turn. Set by the template like the settings below.</summary>
    public IReadOnlyList<Mesh> Blocks { get; init; } = [];

    /// <summary>Lie about inside.</summary>
    public IReadOnlyList<Mesh> Small { get; init; } = [];

    /// <summary>Stand behind the walls.</summary>
    public IReadOnlyList<Mesh> Large { get; init; } = [];

    public Mesh? Cloud { get; init; }

    /// <summary>From the middle to the inner side of a wall.</summary>
    public float HalfSize { get; init; } = 110;

    /// <summary>Length of the square that holds one small thing.</summary>
    public float SmallGap { get; init; } = 9;

    protected override void OnCreated()
    {
        _chance = new Chance(1);
        AddSmall();
        for (int side = 0; side < 4; side++) AddSide(Space.FromEuler(0, side * 90, 0));
    }

    private void AddSmall()
    {
        if (Small.Count == 0) return;
        for (float z = -HalfSize + SmallGap; z < HalfSize - SmallGap; z += SmallGap)
        {
            for (float x = -HalfSize + SmallGap; x < HalfSize - SmallGap; x += SmallGap)
            {
                var place = new Vector3(x + Draw(0, SmallGap - 2), 0, z + Draw(0, SmallGap - 2));
                Add(Small[_chance.Range(0, Small.Count)], place, Draw(0.9f, 1.2f), Draw(0, 360)).Add<BlobShadow>().Radius = 0.75f;
            }
        }
    }

    // Each side is built as the far one and turned into its place.
    private void AddSide(Quaternion turn)
    {
        float angle = Space.ToEuler(turn).Y;
        for (int i = 0; i * BlockLength < (HalfSize * 2) + BlockLength && Blocks.Count > 0; i++)
        {
            var place = new Vector3((i * BlockLength) - HalfSize, 0, HalfSize + 1.3f);
            Add(Blocks[i % Blocks.Count], Vector3.Transform(place, turn), 1, angle).Add<BlobShadow>().Radius = 3.1f;
        }

        for (float x = -HalfSize; x < HalfSize && Large.Count > 0; x += TreeGap)
        {
            var place = new Vector3(x + Draw(-1, 1), 0, HalfSize + 4.6f + Draw(0, 1));
            Add(Large[_chance.Range(0, Large.Count)], Vector3.Transform(place, turn), Draw(0.7f, 1.05f), Draw(0, 360))
                .Add<BlobShadow>().Radius = 1.6f;
        }

        for (float x = -HalfSize; x < HalfSize && Cloud is not null; x += CloudGap)
        {
            var place = new Vector3(x, -Depth, HalfSize + 25 + Draw(-3.5f, 3.5f));
            Add(Cloud, Vector3.Transform(place, turn), Draw(0.6f, 1.2f), 0);
        }
    }

    private float Draw(float low, float high) => _chance.Range(low, high);

    private SceneObject Add(Mesh mesh, Vector3 place, float scale, float turn)
    {
        var item = new SceneObject("Scenery", Transform);
        item.Transform.LocalPosition = place;
        item.Transform.LocalScale = new Vector3(scale);
        item.Transform.LocalEuler = new Vector3(0, turn, 0);
        item.Add<Model>().Mesh = mesh;
        return item;
    }
}
