using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// The flat ground of a place with its sky. The latest one that a camera shows counts. It has two colours with a shore between
/// them, a pattern on the first one and flecks on the second.
/// </summary>
public sealed class GroundPlane : Component
{
    private readonly Surroundings _surroundings = new();

    /// <summary>How far it reaches along x and z in each direction, times the object's scale.</summary>
    public Vector2 HalfSize { get; set; } = new(100, 100);

    public Color Ground { get => _surroundings.Ground; set => _surroundings.Ground = value; }

    /// <summary>The second colour, which seems to lie a little higher.</summary>
    public Color Upper { get => _surroundings.Upper; set => _surroundings.Upper = value; }

    public Color Fleck { get => _surroundings.Fleck; set => _surroundings.Fleck = value; }

    /// <summary>Of each fleck: 1 is a round dot, 0 strews none.</summary>
    public int Petals { get; set; } = 5;

    /// <summary>Multiplies the ground where a shadow lies.</summary>
    public Color Shade { get => _surroundings.Shade; set => _surroundings.Shade = value; }

    public Color Sky { get => _surroundings.Sky; set => _surroundings.Sky = value; }

    public EGroundPattern Pattern { get; set; }

    /// <summary>Length of one tile, times the object's scale.</summary>
    public float TileSize { get; set; } = 9;

    /// <summary>How clearly one sees pattern and flecks: 0 is not at all.</summary>
    public float Clearness { get => _surroundings.Clearness; set => _surroundings.Clearness = value; }

    /// <summary>How thick the land is where it ends before the camera, times the object's scale.</summary>
    public float Thickness { get; set; } = 14;

    internal Surroundings Surroundings
    {
        get
        {
            var (position, scale) = (Transform.Position, Transform.WorldScale);
            var center = new Vector2(position.X, position.Z);
            var reach = HalfSize * new Vector2(scale.X, scale.Z);
            _surroundings.Height = position.Y;
            _surroundings.Center = center;
            _surroundings.Scale = scale.X;
            _surroundings.Thickness = Thickness * scale.X;
            _surroundings.Low = center - reach;
            _surroundings.High = center + reach;
            _surroundings.Pattern = Pattern;
            _surroundings.Shores = Host.Grounds.Shores;
            _surroundings.Ornament = Host.Grounds.Find(new GroundOrnament(Pattern, TileSize, Petals));
            return _surroundings;
        }
    }

    /// <summary>Lets be computed what it shows, before anybody sees it.</summary>
    public void Prepare()
    {
        if (Host.IsDrawn) _ = Surroundings;
    }

    /// <summary>
    /// How far the shore is from a place in the world, up to 2, times the object's scale. Above 0 lies the second colour.
    /// </summary>
    public float ShoreDistanceAt(Vector3 place)
    {
        var inside = Transform.InverseTransformPoint(place);
        return Shoreline.DistanceAt(new Vector2(inside.X, inside.Z));
    }

    protected override void OnEnabled()
    {
        Host.Scenery.Add(this);
        Prepare();
    }

    protected override void OnDisabled() => Host.Scenery.Remove(this);
}
