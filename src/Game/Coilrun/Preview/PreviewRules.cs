using System.Numerics;

namespace Coilrun.Preview;

/// <summary>How the snake in the skin shop swims, and from where snakes are filmed.</summary>
public static class PreviewRules
{
    private const float DEFAULT_ORTHO_SIZE = 6.5f;
    private const float STANDARD_RATIO = 1.7777778f; // 16:9
    private const float ReferenceWidth = 720;
    private const float ReferenceHeight = 1280;

    /// <summary>Half the height that the camera sees on a screen of so many pixels.</summary>
    public static float OrthoSize(float width, float height) =>
        DEFAULT_ORTHO_SIZE * (height / width > STANDARD_RATIO ? width / ReferenceWidth : height / ReferenceHeight);

    /// <summary>
    /// From how far away, and how far beside its usual place, a camera sees all of a snake. What is lowest keeps its place in the
    /// picture, for it stands on something.
    /// </summary>
    /// <param name="low">Its lower left corner, from the middle of the usual picture.</param>
    /// <param name="high">Its upper right one.</param>
    /// <param name="usualSize">Half the height that the camera sees from its usual place. The picture is as wide as high.</param>
    /// <param name="ceiling">The share of the picture's upper half that may be filled.</param>
    public static (float Size, Vector2 Aside) Frame(Vector2 low, Vector2 high, float usualSize, float ceiling)
    {
        float floor = MathF.Max(low.Y / usualSize, -1);
        float size = MathF.Max(usualSize, MathF.Max((high.X - low.X) / 2, (high.Y - low.Y) / (ceiling - floor)));
        return (size, new Vector2(MathF.Max(high.X - size, 0) + MathF.Min(low.X + size, 0), low.Y - (floor * size)));
    }

    /// <summary>A point of the one Bezier curve that all points shape together, and where it leads from there.</summary>
    /// <param name="points">At least two.</param>
    /// <param name="amount">From 0 to 1.</param>
    public static (Vector3 Place, Vector3 Ahead) AlongCurve(ReadOnlySpan<Vector3> points, float amount)
    {
        float t = Math.Clamp(amount, 0, 1);
        Span<Vector3> left = stackalloc Vector3[points.Length];
        points.CopyTo(left);
        while (left.Length > 2)
        {
            for (int i = 0; i + 1 < left.Length; i++) left[i] = Vector3.Lerp(left[i], left[i + 1], t);
            left = left[..^1];
        }

        return (Vector3.Lerp(left[0], left[1], t), left[1]);
    }
}
