using System.Numerics;

namespace Engine.Drawing;

/// <summary>The ground that a camera sees and the colours that it gives to shadows, light and sky.</summary>
public sealed class Surroundings
{
    public Color Ground { get; set; } = Color.Parse("#B9E69B");

    /// <summary>Multiplies the ground where a shadow lies.</summary>
    public Color Shade { get; set; } = Color.Parse("#7DAA9C");

    public Color Sky { get; set; } = Color.Parse("#8FD8F5");

    public EGroundPattern Pattern { get; set; }

    /// <summary>Length of one tile in world units.</summary>
    public float TileSize { get; set; } = 9;

    /// <summary>Where the pattern begins, x and z: it moves with the land.</summary>
    public Vector2 Center { get; set; }

    /// <summary>How far down the land reaches where it ends before the camera.</summary>
    public float Thickness { get; set; }

    /// <summary>Height of the ground; shadows lie on it.</summary>
    public float Height { get; set; }

    /// <summary>The corners of the ground, x and z. Beyond them is sky.</summary>
    public Vector2 Low { get; set; }

    public Vector2 High { get; set; }
}
