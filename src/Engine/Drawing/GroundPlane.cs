using System.Numerics;

namespace Engine.Drawing;

/// <summary>The flat ground of a place with its sky. The latest one that a camera shows counts.</summary>
public sealed class GroundPlane : Component
{
    private readonly Surroundings _surroundings = new();

    /// <summary>How far it reaches along x and z in each direction, times the object's scale.</summary>
    public Vector2 HalfSize { get; set; } = new(100, 100);

    public Color Ground { get => _surroundings.Ground; set => _surroundings.Ground = value; }

    /// <summary>Multiplies the ground where a shadow lies.</summary>
    public Color Shade { get => _surroundings.Shade; set => _surroundings.Shade = value; }

    public Color Sky { get => _surroundings.Sky; set => _surroundings.Sky = value; }

    public EGroundPattern Pattern { get => _surroundings.Pattern; set => _surroundings.Pattern = value; }

    /// <summary>Length of one tile, times the object's scale.</summary>
    public float TileSize { get; set; } = 9;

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
            _surroundings.TileSize = TileSize * scale.X;
            _surroundings.Thickness = Thickness * scale.X;
            _surroundings.Low = center - reach;
            _surroundings.High = center + reach;
            return _surroundings;
        }
    }

    protected override void OnEnabled() => Host.Scenery.Add(this);

    protected override void OnDisabled() => Host.Scenery.Remove(this);
}
