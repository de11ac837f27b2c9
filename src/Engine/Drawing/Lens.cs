using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// What a camera looks through: where it stands and how much it sees. Viewport points count from 0 to 1, from the lower left;
/// their z is the distance ahead of the camera in world units.
/// </summary>
public readonly struct Lens
{
    private readonly Vector3 _right;
    private readonly Vector3 _up;

    // Half the height and width seen: in world units, or for a perspective lens one unit ahead of it.
    private readonly float _halfHeight;
    private readonly float _halfWidth;

    // How far a sphere may reach over the edge of a perspective view, as a multiple of its radius.
    private readonly Vector2 _slant;

    private Lens(Vector3 position, Quaternion rotation, float halfHeight, float aspect, bool isPerspective)
    {
        Position = position;
        Forward = Vector3.Transform(Vector3.UnitZ, rotation);
        _right = Vector3.Transform(Vector3.UnitX, rotation);
        _up = Vector3.Transform(Vector3.UnitY, rotation);
        _halfHeight = halfHeight;
        _halfWidth = halfHeight * aspect;
        _slant = isPerspective ? new Vector2(Hypotenuse(_halfWidth), Hypotenuse(_halfHeight)) : Vector2.One;
        IsPerspective = isPerspective;
    }

    public Vector3 Position { get; }

    public Vector3 Forward { get; }

    public Vector3 Right => _right;

    public Vector3 Up => _up;

    public bool IsPerspective { get; }

    /// <summary>The least distance ahead at which it sees anything.</summary>
    public float Near { get; init; } = float.NegativeInfinity;

    public float Far { get; init; } = float.PositiveInfinity;

    /// <summary>Half the height seen, for a perspective lens one unit ahead of it.</summary>
    public float HalfHeight => _halfHeight;

    /// <param name="halfHeight">Half the height that it sees, in world units.</param>
    public static Lens Orthographic(Vector3 position, Quaternion rotation, float halfHeight, float aspect) =>
        new(position, rotation, MathF.Max(halfHeight, 1e-4f), aspect, isPerspective: false);

    /// <param name="fieldOfView">The vertical one, in degrees.</param>
    public static Lens Perspective(Vector3 position, Quaternion rotation, float fieldOfView, float aspect) =>
        new(position, rotation, MathF.Tan(Math.Clamp(fieldOfView, 1, 179) * Space.Degree / 2), aspect, isPerspective: true);

    public Vector3 ToViewport(Vector3 world)
    {
        var place = FromHere(world);
        float spread = IsPerspective ? place.Z : 1;
        return new Vector3(
            (place.X / (_halfWidth * spread) + 1) / 2,
            (place.Y / (_halfHeight * spread) + 1) / 2,
            place.Z);
    }

    /// <summary>In pixels of the game's screen.</summary>
    public Vector2 ToScreen(Vector3 world) =>
        ToViewport(world) is var place ? new Vector2(place.X * Screen.Width, place.Y * Screen.Height) : default;

    public Vector3 ToWorld(Vector3 viewport)
    {
        float spread = IsPerspective ? viewport.Z : 1;
        return Position
            + _right * ((viewport.X * 2 - 1) * _halfWidth * spread)
            + _up * ((viewport.Y * 2 - 1) * _halfHeight * spread)
            + Forward * viewport.Z;
    }

    /// <summary>
    /// Whether any of a sphere may lie in the view; <paramref name="distance"/> is how far ahead its centre is.
    /// </summary>
    public bool Sees(Vector3 center, float radius, out float distance)
    {
        var place = FromHere(center);
        distance = place.Z;
        if (distance + radius < Near || distance - radius > Far) return false;
        float spread = 1;
        if (IsPerspective)
        {
            if (distance <= -radius) return false;
            spread = distance;
        }

        return MathF.Abs(place.X) <= _halfWidth * spread + radius * _slant.X
            && MathF.Abs(place.Y) <= _halfHeight * spread + radius * _slant.Y;
    }

    /// <summary>Turns world points into clip space: -1 to 1 on all three axes, near at -1.</summary>
    public Matrix4x4 ToClip(float near, float far)
    {
        var x = _right / _halfWidth;
        var y = _up / _halfHeight;
        float depth = far - near;
        float stretch = IsPerspective ? (far + near) / depth : 2 / depth;
        float shift = IsPerspective ? -2 * far * near / depth : -(far + near) / depth;
        var z = Forward * stretch;
        var w = IsPerspective ? Forward : Vector3.Zero;
        return new Matrix4x4(
            x.X, y.X, z.X, w.X,
            x.Y, y.Y, z.Y, w.Y,
            x.Z, y.Z, z.Z, w.Z,
            -Vector3.Dot(x, Position),
            -Vector3.Dot(y, Position),
            shift - Vector3.Dot(z, Position),
            IsPerspective ? -Vector3.Dot(w, Position) : 1);
    }

    private static float Hypotenuse(float side) => MathF.Sqrt(1 + side * side);

    private Vector3 FromHere(Vector3 world)
    {
        var way = world - Position;
        return new Vector3(Vector3.Dot(way, _right), Vector3.Dot(way, _up), Vector3.Dot(way, Forward));
    }
}
