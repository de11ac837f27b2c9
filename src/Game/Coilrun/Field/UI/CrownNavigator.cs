using System.Numerics;
using Engine;
using Engine.UI;

namespace Coilrun.Field;

/// <summary>Points from the edge of the screen to the leader, while he is out of sight.</summary>
/// <param name="view">The whole screen.</param>
/// <param name="place">What moves along its edge.</param>
/// <param name="arrow">Turns to the leader.</param>
/// <param name="crown">Stays upright in the arrow.</param>
public sealed class CrownNavigator(FieldViewContext context, RectTransform view, RectTransform place, Image arrow, Image crown)
{
    private const float RangePerForm = 30; // world units within which the leader can be seen
    private const float HalfDistance = 200;
    private const float TopMargin = 352; // what stands at the top stays readable, also beside half an arrow

    public void Update()
    {
        var way = context.CrownTF.Position - context.PlayerHeadTF.Position;
        float range = Math.Max(1, context.GetTransformationLevel()) * RangePerForm;
        bool isFar = new Vector2(way.X, way.Z).Length() > range && context.CrownTF.SceneObject.ActiveInHierarchy;
        place.SceneObject.SetActive(isFar);
        if (!isFar) return;
        var turn = Space.FromEuler(0, 0, -MathF.Atan2(way.X, way.Z) / Space.Degree);
        arrow.Transform.LocalRotation = turn;
        crown.Transform.Rotation = Quaternion.Identity;
        place.AnchoredPosition = EdgePlace(way, range, view.Size / 2, arrow.Place.Size.X / 2);
    }

    /// <param name="way">From the player to the leader.</param>
    /// <param name="half">Half of the screen.</param>
    /// <param name="margin">Stays free along the edge.</param>
    public static Vector2 EdgePlace(Vector3 way, float range, Vector2 half, float margin)
    {
        var inner = half - new Vector2(margin);
        var at = way.X < -range || way.X > range
            ? new Vector2(way.X < 0 ? -inner.X : inner.X, way.Z / HalfDistance * half.Y)
            : new Vector2(way.X / HalfDistance * half.X, way.Z < 0 ? -inner.Y : inner.Y);
        return Vector2.Clamp(at, -inner, inner with { Y = half.Y - TopMargin });
    }
}
