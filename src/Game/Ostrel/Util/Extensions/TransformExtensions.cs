/*
 * Turns transforms around the vertical axis and sets anchors and pivots of rectangles from enum
 * values. The LookAt methods apply the angle that LookAngle_OnlyYAxis computes. SetAnchor and
 * SetPivot use the enum's number as an index into the tables, so enum and table orders must change
 * together.
 */
using System.Numerics;
using Engine;
using Engine.UI;

namespace Ostrel.Util;

/// <summary>Turning towards a point on the ground, and the usual anchors and pivots of rectangles.</summary>
public static class TransformExtensions
{
    /// <summary>
    /// These fields must stay above the tables: static initializers run in textual order, and a
    /// table built earlier would read them as (0, 0).
    /// </summary>
    public static readonly Vector2 ZeroHalf = new(0, 0.5f);
    public static readonly Vector2 HalfOne = new(0.5f, 1);
    public static readonly Vector2 Half = new(0.5f, 0.5f);
    public static readonly Vector2 HalfZero = new(0.5f, 0);
    public static readonly Vector2 OneHalf = new(1, 0.5f);

    // In the order of PivotType, with which AnchorType begins.
    private static readonly Vector2[] Points =
        [Vector2.UnitY, ZeroHalf, Vector2.Zero, HalfOne, Half, HalfZero, Vector2.One, OneHalf, Vector2.UnitX];

    // In the order of AnchorType, after the points.
    private static readonly (Vector2 Min, Vector2 Max)[] Stretches =
    [
        (Vector2.Zero, Vector2.UnitY),
        (HalfZero, HalfOne),
        (Vector2.UnitX, Vector2.One),
        (Vector2.UnitY, Vector2.One),
        (ZeroHalf, OneHalf),
        (Vector2.Zero, Vector2.UnitX),
        (Vector2.Zero, Vector2.One),
    ];

    /// <summary>In degrees from straight ahead, -180 to 180; heights don't matter.</summary>
    public static float LookAngle_OnlyYAxis(this Transform tf, Vector3 target)
    {
        var way = target - tf.Position;
        // X comes first because 0 degrees is +Z: a target straight along +X gives Atan2(1, 0), a
        // quarter turn. A target at the same spot gives 0.
        return MathF.Atan2(way.X, way.Z) / Space.Degree;
    }

    public static float LookAngle_OnlyYAxis(this Transform tf, Transform target) => tf.LookAngle_OnlyYAxis(target.Position);

    /// <summary>
    /// Replaces all three angles, so any tilt around X or Z is reset to 0.
    /// </summary>
    public static void LookAt_OnlyYAxis(this Transform tf, Vector3 target) =>
        tf.Euler = new Vector3(0, tf.LookAngle_OnlyYAxis(target), 0);

    public static void LookAt_OnlyYAxis(this Transform tf, Transform target) => tf.LookAt_OnlyYAxis(target.Position);

    /// <summary>Covers the parent exactly.</summary>
    public static void SetFullStretch(this RectTransform rect)
    {
        rect.SetAnchor(AnchorType.FullStretch);
        rect.SizeOffset = Vector2.Zero;
        rect.AnchoredPosition = Vector2.Zero;
    }

    public static void SetAnchor(this RectTransform rect, AnchorType type)
    {
        // The first nine values are points with equal min and max. Value 9 gives Stretches[0],
        // from (0, 0) to (0, 1): the left edge at full height.
        var (min, max) = (int)type < Points.Length
            ? (Points[(int)type], Points[(int)type])
            : Stretches[(int)type - Points.Length];
        (rect.AnchorMin, rect.AnchorMax) = (min, max);
    }

    public static void SetAnchor(this RectTransform rect, Rect area) =>
        (rect.AnchorMin, rect.AnchorMax) = (area.Min, area.Min + area.Size);

    public static void SetPivot(this RectTransform rect, PivotType type) => rect.Pivot = Points[(int)type];
}
