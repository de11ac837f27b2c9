using System.Numerics;

namespace Engine.Motion;

/// <summary>Something about an object that moves: how it is read, written and mixed as up to four numbers.</summary>
internal sealed class MotionProperty
{
    private MotionProperty(
        Func<object, Vector4> read, Action<object, Vector4> write, Func<Vector4, Vector4, float, Vector4>? mix) =>
        (Read, Write, Mix) = (read, write, mix ?? MixEvenly);

    public Func<object, Vector4> Read { get; }

    public Action<object, Vector4> Write { get; }

    /// <summary>From the first value (0) to the second (1), and on beyond them.</summary>
    public Func<Vector4, Vector4, float, Vector4> Mix { get; }

    public static MotionProperty Of<T>(
        Func<T, Vector4> read, Action<T, Vector4> write, Func<Vector4, Vector4, float, Vector4>? mix = null)
        where T : class => new(target => read((T)target), (target, value) => write((T)target, value), mix);

    // The ends come exactly, whatever the rounding on the way.
    private static Vector4 MixEvenly(Vector4 from, Vector4 to, float t) => t == 1 ? to : from + (to - from) * t;
}
