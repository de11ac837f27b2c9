using System.Numerics;

namespace Engine.Contacts;

/// <summary>A sphere or a turned box somewhere in the world, and the plain geometry of what touches it.</summary>
internal readonly struct ContactShape
{
    private const int Halvings = 20;

    private readonly float _radius;
    private readonly Vector3 _half;
    private readonly Quaternion _turn;

    private ContactShape(Vector3 centre, float radius, Vector3 half, Quaternion turn) =>
        (Centre, _radius, _half, _turn) = (centre, radius, half, turn);

    public Vector3 Centre { get; }

    private bool IsBox => _radius < 0;

    public static ContactShape Sphere(Vector3 centre, float radius) =>
        new(centre, MathF.Abs(radius), Vector3.Zero, Quaternion.Identity);

    public static ContactShape Box(Vector3 centre, Vector3 size, Quaternion turn) => new(centre, -1, Vector3.Abs(size) / 2, turn);

    /// <summary>
    /// Whether two shapes touch, or did while this one came along <paramref name="step"/> as seen from the other.
    /// Two boxes never do: walls and areas have nothing to tell each other.
    /// </summary>
    public bool Meets(in ContactShape other, Vector3 step)
    {
        if (other.IsBox) return !IsBox && other.IsReached(Centre, step, _radius);
        if (IsBox) return IsReached(other.Centre, -step, other._radius);
        var apart = Centre - other.Centre;
        float reach = _radius + other._radius;
        float length = step.LengthSquared();
        if (length > 0) apart -= step * Math.Clamp(Vector3.Dot(apart, step) / length, 0, 1);
        return apart.LengthSquared() <= reach * reach;
    }

    /// <summary>The point of the shape that is nearest to another; one that lies inside is its own nearest.</summary>
    public Vector3 ClosestPoint(Vector3 point)
    {
        if (IsBox) return Centre + Vector3.Transform(Clamp(ToLocal(point - Centre)), _turn);
        var way = point - Centre;
        float length = way.Length();
        return length <= _radius ? point : Centre + way * (_radius / length);
    }

    /// <summary>How far along a ray its surface lies. A ray that begins inside doesn't see it.</summary>
    public bool IsHitBy(Vector3 origin, Vector3 direction, float length, out float distance)
    {
        var start = origin - Centre;
        return IsBox
            ? IsBoxHit(ToLocal(start), ToLocal(direction), length, out distance)
            : IsSphereHit(start, direction, length, out distance);
    }

    /// <summary>The ground that the shape covers while it moves here from where it was.</summary>
    public ContactBounds Bounds(Vector3 from)
    {
        var (x, z) = IsBox ? HalfGround() : (_radius, _radius);
        return new ContactBounds(
            MathF.Min(from.X, Centre.X) - x,
            MathF.Max(from.X, Centre.X) + x,
            MathF.Min(from.Z, Centre.Z) - z,
            MathF.Max(from.Z, Centre.Z) + z);
    }

    /// <summary>A step so long for the shape's size that it can only be a jump.</summary>
    public bool IsJump(Vector3 from, float longestStep) =>
        Vector3.DistanceSquared(from, Centre) > _radius * _radius * longestStep * longestStep;

    // The distance from a box first shrinks and then grows along a straight step: halve towards the turning point.
    private bool IsReached(Vector3 point, Vector3 step, float reach)
    {
        var end = ToLocal(point - Centre);
        if (step == Vector3.Zero) return IsNear(end, reach);
        var way = ToLocal(step);
        float low = 0;
        float high = 1;
        for (int i = 0; i < Halvings; i++)
        {
            float middle = (low + high) / 2;
            var place = end - way * middle;
            if (IsNear(place, reach)) return true;
            if (Vector3.Dot(place - Clamp(place), way) > 0) low = middle;
            else high = middle;
        }

        return IsNear(end - way * low, reach) || IsNear(end - way * high, reach);
    }

    private static bool IsSphereHit(Vector3 start, Vector3 direction, float length, float radius, out float distance)
    {
        float along = Vector3.Dot(start, direction);
        float outside = start.LengthSquared() - radius * radius;
        float root = along * along - outside;
        distance = -along - MathF.Sqrt(MathF.Max(root, 0));
        return outside > 0 && root >= 0 && distance >= 0 && distance <= length;
    }

    private bool IsSphereHit(Vector3 start, Vector3 direction, float length, out float distance) =>
        IsSphereHit(start, direction, length, _radius, out distance);

    private bool IsBoxHit(Vector3 start, Vector3 direction, float length, out float distance)
    {
        distance = float.NegativeInfinity;
        float leaves = length;
        for (int axis = 0; axis < 3; axis++)
        {
            if (direction[axis] == 0)
            {
                if (MathF.Abs(start[axis]) > _half[axis]) return false;
                continue;
            }

            float near = (-MathF.CopySign(_half[axis], direction[axis]) - start[axis]) / direction[axis];
            float far = (MathF.CopySign(_half[axis], direction[axis]) - start[axis]) / direction[axis];
            distance = MathF.Max(distance, near);
            leaves = MathF.Min(leaves, far);
        }

        return distance >= 0 && distance <= leaves;
    }

    private bool IsNear(Vector3 local, float reach) => Vector3.DistanceSquared(local, Clamp(local)) <= reach * reach;

    private Vector3 Clamp(Vector3 local) => Vector3.Clamp(local, -_half, _half);

    private Vector3 ToLocal(Vector3 way) => Vector3.Transform(way, Quaternion.Conjugate(_turn));

    private (float X, float Z) HalfGround()
    {
        var x = Vector3.Abs(Vector3.Transform(new Vector3(_half.X, 0, 0), _turn));
        var y = Vector3.Abs(Vector3.Transform(new Vector3(0, _half.Y, 0), _turn));
        var z = Vector3.Abs(Vector3.Transform(new Vector3(0, 0, _half.Z), _turn));
        return (x.X + y.X + z.X, x.Z + y.Z + z.Z);
    }
}
