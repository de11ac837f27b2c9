using System.Numerics;

namespace Coilrun.Lobby;

/// <summary>
/// How the long snake strolls between the cards. It always turns left, on a circle that is longer than itself: so it never meets its
/// own body. To get somewhere else it lets the circle roll there. All lengths are in sizes of the snake, x to the right, y up.
/// </summary>
public static class StrollRules
{
    private const float Radius = 4.4f;
    private const float MostRoll = 0.5f; // of its way
    private const float NameRoom = 3.5f; // from the middle of the circle, where the name stands

    // How far the middle of the circle may lie from that of the field.
    private static readonly Vector2 Room = new(0.6f, 2);

    /// <summary>The middle of the circle on which it is.</summary>
    /// <param name="heading">Where it goes, with a length of 1.</param>
    public static Vector2 MiddleOf(Vector2 head, Vector2 heading) => head + (Radius * new Vector2(-heading.Y, heading.X));

    /// <summary>The middle of the circle that leads past a goal, or as near to it as there is room.</summary>
    public static Vector2 MiddleFor(Vector2 goal, Vector2 middle) =>
        Vector2.Clamp(goal + (Radius * WayTo(middle, goal)), -Room, Room);

    /// <summary>A place for a coin: the given one, or one further out where that lies under the name.</summary>
    public static Vector2 KeepOffName(Vector2 place, Vector2 middle) =>
        Vector2.Distance(place, middle) < NameRoom ? middle + (NameRoom * WayTo(place, middle)) : place;

    /// <summary>The heading after a little way.</summary>
    /// <param name="wanted">Where the middle of the circle should be.</param>
    /// <param name="way">How far the snake goes meanwhile.</param>
    public static Vector2 Turn(Vector2 head, Vector2 heading, Vector2 wanted, float way)
    {
        const float Ahead = 0.1f;
        var middle = MiddleOf(head, heading);
        var next = middle + (Ahead * heading);
        float roll = Outside(next) <= Outside(middle) ? Math.Clamp(Vector2.Dot(wanted - middle, heading), 0, MostRoll) : 0;
        var (sin, cos) = MathF.SinCos(way * (1 - roll) / Radius);
        return new Vector2((heading.X * cos) - (heading.Y * sin), (heading.X * sin) + (heading.Y * cos));
    }

    // Of length 1, also where both are the same.
    private static Vector2 WayTo(Vector2 goal, Vector2 from) =>
        goal - from is var way && way.LengthSquared() < 1e-4f ? Vector2.UnitY : Vector2.Normalize(way);

    private static float Outside(Vector2 middle) => Vector2.Distance(middle, Vector2.Clamp(middle, -Room, Room));
}
