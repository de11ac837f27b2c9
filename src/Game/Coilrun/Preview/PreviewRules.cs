using System.Numerics;

namespace Coilrun.Preview;

/// <summary>How the snake in the skin shop swims.</summary>
public static class PreviewRules
{
    private const float DEFAULT_ORTHO_SIZE = 6.5f;
    private const float STANDARD_RATIO = 1.7777778f; // 16:9
    private const float ReferenceWidth = 720;
    private const float ReferenceHeight = 1280;

    /// <summary>Half the height that the camera sees on a screen of so many pixels.</summary>
    public static float OrthoSize(float width, float height) =>
        DEFAULT_ORTHO_SIZE * (height / width > STANDARD_RATIO ? width / ReferenceWidth : height / ReferenceHeight);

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
