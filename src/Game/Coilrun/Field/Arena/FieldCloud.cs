using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Coilrun.Field;

/// <summary>The sea of clouds in which an arena floats that is about to grow. They hang below it, so that it covers them.</summary>
public sealed class FieldCloud : ExpandingPlace
{
    private const float Reach = 1400; // as far as the camera sees when it shows the whole arena
    private const float GroupSize = 350; // length of the square whose clouds are drawn as one

    private readonly Dictionary<(int X, int Z), ModelGroup> _groups = [];

    /// <summary>Half the length of the land, set by the template like the settings below.</summary>
    public Vector2 Land { get; init; }

    /// <summary>How many lie right at the shore.</summary>
    public int ShoreCount { get; init; }

    public int SeaCount { get; init; }

    /// <summary>Spreads one kind of cloud. They lie the same each time.</summary>
    public void Spread(Mesh cloud)
    {
        var chance = new Chance(1);
        for (int i = 0; i < ShoreCount; i++)
        {
            float way = (i + chance.Range(0f, 1f)) / ShoreCount;
            Add(cloud, Shore(way) * chance.Range(0.98f, 1.12f), chance.Range(7f, 13f));
        }

        for (int i = 0; i < SeaCount; i++)
        {
            // Thinner towards the horizon.
            float away = 1.2f + (MathF.Pow(chance.Range(0f, 1f), 1.5f) * ((Reach / Land.Y) - 1.2f));
            Add(cloud, Shore(chance.Range(0f, 1f)) * away, chance.Range(9f, 20f));
        }
    }

    // Once around the land for 0 to 1.
    private Vector2 Shore(float way)
    {
        var (sin, cos) = MathF.SinCos(way * MathF.Tau);
        return Land * new Vector2(cos, sin) / MathF.Max(MathF.Abs(cos), MathF.Abs(sin));
    }

    private void Add(Mesh cloud, Vector2 place, float size)
    {
        // Deep enough for the land to lie over all of it. As that moves it down in the picture, it lies farther back.
        const float Depth = 5; // of its size
        var square = ((int)MathF.Floor(place.X / GroupSize), (int)MathF.Floor(place.Y / GroupSize));
        if (!_groups.TryGetValue(square, out var group))
            _groups.Add(square, group = new SceneObject("Clouds", Transform).Add<ModelGroup>());
        group.Add(cloud, new Vector3(place.X, -Depth * size, place.Y + (Depth * size)), size, 0, shadow: 0);
    }
}
