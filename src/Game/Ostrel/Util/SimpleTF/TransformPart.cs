/*
 * Bundles reading, writing and blending of one transform value, so that SimpleTransformer needs
 * only one routine for vectors and quaternions alike. The instances hold no target and are shared
 * by all transformers.
 */
using System.Numerics;
using Engine;

namespace Ostrel.Util.SimpleTF;

/// <summary>Something of a transform that can be taken from one value to another.</summary>
internal sealed record TransformPart<T>(Func<Transform, T> Read, Action<Transform, T> Write, Func<T, T, float, T> Mix);

/// <summary>The parts that there are.</summary>
internal static class TransformPart
{
    public static readonly TransformPart<Vector3> Position =
        new(tf => tf.Position, (tf, value) => tf.Position = value, Vector3.Lerp);

    /// <summary>
    /// Read from the pose against its own parent and written against the target's, so with
    /// different parents the two may end in different places.
    /// </summary>
    public static readonly TransformPart<Vector3> LocalPosition =
        new(tf => tf.LocalPosition, (tf, value) => tf.LocalPosition = value, Vector3.Lerp);

    public static readonly TransformPart<Quaternion> Rotation =
        new(tf => tf.Rotation, (tf, value) => tf.Rotation = value, Quaternion.Slerp);

    public static readonly TransformPart<Quaternion> LocalRotation =
        new(tf => tf.LocalRotation, (tf, value) => tf.LocalRotation = value, Quaternion.Slerp);

    public static readonly TransformPart<Vector3> LocalScale =
        new(tf => tf.LocalScale, (tf, value) => tf.LocalScale = value, Vector3.Lerp);
}
