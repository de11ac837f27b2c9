using System.Numerics;

namespace Engine.Motion;

/// <summary>
/// A property by the name that clips give it. Places, turns and scales count from how the object stood when the clip began,
/// so one clip serves objects in different places; everything else is taken as written.
/// </summary>
/// <param name="Width">How many numbers a key has.</param>
/// <param name="Neutral">What a key of one axis says about the others.</param>
/// <param name="Find">The part of an object that has this property.</param>
/// <param name="Place">Puts the written value on the value at rest.</param>
internal sealed record ClipProperty(
    int Width, Vector4 Neutral, MotionProperty Motion, Func<Transform, object?> Find, Func<Vector4, Vector4, Vector4> Place)
{
    public static readonly IReadOnlyDictionary<string, ClipProperty> All = new Dictionary<string, ClipProperty>
    {
        ["position"] = new(3, Vector4.Zero, ObjectTweens.LocalPosition, t => t, (rest, value) => rest + value),
        ["rotation"] = new(3, Vector4.Zero, ObjectTweens.LocalRotation, t => t, Turn),
        ["scale"] = new(3, Vector4.One, ObjectTweens.LocalScale, t => t, (rest, value) => rest * value),
        ["color"] = new(4, Vector4.One, ColorTweens.Color, t => t.SceneObject.Get<IColored>(), (_, value) => value),
        ["alpha"] = new(1, Vector4.One, ColorTweens.Alpha, Faded, (_, value) => value),
        ["active"] = new(1, Vector4.Zero, Active, t => t.SceneObject, (_, value) => value),
    };

    private static MotionProperty Active => MotionProperty.Of<SceneObject>(
        item => new Vector4(item.ActiveSelf ? 1 : 0), (item, value) => item.SetActive(value.X >= 0.5f));

    // Of a group and a picture on one object, the group fades all of it.
    private static IFaded? Faded(Transform place)
    {
        foreach (var component in place.SceneObject.Components)
            if (component is IFaded and not IColored) return (IFaded)component;
        return place.SceneObject.Get<IFaded>();
    }

    private static Vector4 Turn(Vector4 rest, Vector4 euler)
    {
        var turned = new Quaternion(rest.X, rest.Y, rest.Z, rest.W) * Space.FromEuler(euler.AsVector3());
        return new Vector4(turned.X, turned.Y, turned.Z, turned.W);
    }
}
