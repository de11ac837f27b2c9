/*
 * Holds the four corners of a ground tile and moves them when the arena grows, so that places
 * drawn from the tile spread over its new area.
 */
using System.Numerics;
using Engine.Motion;

namespace Coilrun.Field;

/// <summary>The corners of a tile on the ground. Left is the smaller x, top the larger z.</summary>
public sealed class TileRect(Vector3 leftTop, Vector3 rightTop, Vector3 leftBottom, Vector3 rightBottom)
    : FieldExpander.IExpanderable
{
    public Vector3 LeftTop { get; private set; } = leftTop;

    public Vector3 RightTop { get; private set; } = rightTop;

    public Vector3 LeftBottom { get; private set; } = leftBottom;

    public Vector3 RightBottom { get; private set; } = rightBottom;

    /// <summary>
    /// Worked out on each read, so it follows the corners: (-10, 0, 10) and (0, 0, 0) give (-5, 0,
    /// 5).
    /// </summary>
    public Vector3 Center => (LeftTop + RightBottom) / 2;

    public void StartExpandField(Vector3? center, float scaleRatio, float duration, EEase easeType, Action? onComplete)
    {
        // The corners jump to their final places at once, whatever the duration, and onComplete
        // runs before this returns.
        ApplyExpandField(center, scaleRatio);
        onComplete?.Invoke();
    }

    public void ApplyExpandField(Vector3? center, float scaleRatio)
    {
        // All four corners need the same centre and ratio, or the tile would lose its shape.
        LeftTop = ExpanderUtil.ExpandPosition(LeftTop, center, scaleRatio);
        RightTop = ExpanderUtil.ExpandPosition(RightTop, center, scaleRatio);
        LeftBottom = ExpanderUtil.ExpandPosition(LeftBottom, center, scaleRatio);
        RightBottom = ExpanderUtil.ExpandPosition(RightBottom, center, scaleRatio);
    }
}
