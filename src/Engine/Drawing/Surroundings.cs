using System.Numerics;

namespace Engine.Drawing;

/// <summary>The ground that a camera sees and the colours that it gives to shadows, light and sky.</summary>
public sealed class Surroundings
{
    private const float PatternStrength = 0.38f;
    private const float FleckStrength = 0.75f;

    public Color Ground { get; set; } = Color.Parse("#A9E07F");

    /// <summary>The second colour, beyond the shores.</summary>
    public Color Upper { get; set; } = Color.Parse("#8FD168");

    public Color Fleck { get; set; } = Color.Parse("#FFFBE0");

    /// <summary>Multiplies the ground where a shadow lies.</summary>
    public Color Shade { get; set; } = Color.Parse("#6FA892");

    public Color Sky { get; set; } = Color.Parse("#8FD8F5");

    public EGroundPattern Pattern { get; set; }

    /// <summary>The first colour where its pattern is strongest: water takes light, all else some of the other colour.</summary>
    public Color Patterned =>
        Color.Lerp(Ground, Pattern == EGroundPattern.Ripples ? Color.White : Upper, PatternStrength * Clearness);

    /// <summary>The second colour below a fleck.</summary>
    public Color Flecked => Color.Lerp(Upper, Fleck, FleckStrength * Clearness);

    /// <summary>How clearly one sees pattern and flecks.</summary>
    public float Clearness { get; set; } = 1;

    /// <summary>How far from the shore each place is: 0 is 2 units away on the first colour, 255 as far on the second.</summary>
    public GroundPicture? Shores { get; set; }

    /// <summary>The pattern, and the flecks.</summary>
    public GroundPicture? Ornament { get; set; }

    /// <summary>Where both pictures begin, x and z: they move with the land.</summary>
    public Vector2 Center { get; set; }

    /// <summary>World units to one of the land, which may grow.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>How far down the land reaches where it ends before the camera.</summary>
    public float Thickness { get; set; }

    /// <summary>Height of the ground; shadows lie on it.</summary>
    public float Height { get; set; }

    /// <summary>The corners of the ground, x and z. Beyond them is sky.</summary>
    public Vector2 Low { get; set; }

    public Vector2 High { get; set; }
}
