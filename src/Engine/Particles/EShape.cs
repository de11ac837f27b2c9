namespace Engine.Particles;

/// <summary>Where particles begin, and the way that they take from there.</summary>
public enum EShape
{
    /// <summary>In all directions.</summary>
    Point,

    /// <summary>Anywhere inside, away from the middle.</summary>
    Sphere,

    /// <summary>An upright disc that faces the viewer, as the canvas needs it; away from the middle.</summary>
    Circle,

    /// <summary>A disc that lies on the ground; away from the middle.</summary>
    Disc,

    /// <summary>Upwards from a disc on the ground, within an angle.</summary>
    Cone,

    /// <summary>Upwards from a line along x.</summary>
    Edge,
}
