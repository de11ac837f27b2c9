/*
 * Scales a base field of view or camera offset by how far the screen's aspect (width over height)
 * lies from 720:1280, which leaves both unchanged.
 */
using System.Numerics;
using Engine.Drawing;

namespace Coilrun.Util;

/// <summary>Fits what a camera sees to screens of other shapes than the usual one.</summary>
public static class CameraResolutionAdapter
{
    public const float BASE_WIDTH = 720;
    public const float BASE_HEIGHT = 1280;
    public const float BASE_ASPECT_RATIO = BASE_WIDTH / BASE_HEIGHT;

    public static float GetAdjustedFOV(float baseFOV) => GetAdjustedFOV(baseFOV, Screen.Aspect);

    /// <summary>
    /// Narrower screens see wider: at 0.45, 0.8 of the base, 60 becomes 63.6. At 0.75 it becomes
    /// 57.
    /// </summary>
    public static float GetAdjustedFOV(float baseFOV, float aspect) => aspect < BASE_ASPECT_RATIO
        ? baseFOV * (1 + (0.3f * (1 - (aspect / BASE_ASPECT_RATIO))))
        : baseFOV * (1 - (0.2f * (1 - (BASE_ASPECT_RATIO / aspect))));

    public static Vector3 GetAdjustedCameraOffset(Vector3 baseOffset) => GetAdjustedCameraOffset(baseOffset, Screen.Aspect);

    public static Vector3 GetAdjustedCameraOffset(Vector3 baseOffset, float aspect)
    {
        float ratio = aspect / BASE_ASPECT_RATIO;
        // A ratio of 0.8 gives 1.04; X keeps its value.
        float factor = ratio < 1 ? 1 + (0.2f * (1 - ratio)) : 1 - (0.1f * (ratio - 1));
        return baseOffset * new Vector3(1, factor, factor);
    }
}
