using System.Numerics;
using Engine;
using Engine.Motion;

namespace Coilrun.Field;

/// <summary>The camera while the arena grows.</summary>
public sealed partial class FieldExpander
{
    private const float LockedFollowSpeed = 60;
    private const float FollowSpeed = 15;

    private const float WiderClip = 1.5f; // while it sees the whole arena

    private Tween? _cameraMove;
    private float _originNearClip;
    private float _originFarClip;

    /// <summary>Keeps the picture as large as it is, until the arena has grown.</summary>
    public static void LockSize()
    {
        var camera = CameraManager.Instance;
        (camera.LockedOrthoSize, camera.FollowSpeed) = (true, LockedFollowSpeed);
    }

    private static void ReleaseCamera()
    {
        var camera = CameraManager.Instance;
        camera.LockedPosition = camera.LockedOrthoSize = false;
        camera.FollowSpeed = FollowSpeed;
    }

    /// <summary>Steps back until the whole arena is in the picture.</summary>
    private void StartExpandZoomOut(float delay, float duration, float addOrthoSizeRatio, EEase easeType)
    {
        var camera = CameraManager.Instance;
        MoveCamera(delay, duration, camera.TargetOrthographicSize * (1 + addOrthoSizeRatio), static () => Vector3.Zero, easeType);
        (_originNearClip, _originFarClip) = (camera.NearClipPlane, camera.FarClipPlane);
        ChangeClippingPlane(_originNearClip * WiderClip, _originFarClip * WiderClip, duration);
    }

    /// <summary>Brings the camera back to the player.</summary>
    private void StartExpandZoomIn(float delay, float duration, EEase easeType)
    {
        StartExpandField(delay, duration, easeType);
        ChangeClippingPlane(_originNearClip, _originFarClip, duration);
    }

    private static void ChangeClippingPlane(float targetNearClip, float targetFarClip, float duration)
    {
        var camera = CameraManager.Instance;
        var (near, far) = (camera.NearClipPlane, camera.FarClipPlane);
        Tween.Number(0, 1, duration, share => (camera.NearClipPlane, camera.FarClipPlane) =
            (float.Lerp(near, targetNearClip, share), float.Lerp(far, targetFarClip, share))).TiedTo(camera);
    }

    /// <summary>Goes to where it follows the player, at the size that he has by now.</summary>
    private void StartExpandField(float delay, float duration, EEase easeType)
    {
        var camera = CameraManager.Instance;
        MoveCamera(
            delay, duration, camera.TargetOrthographicSize + camera.TargetOrthographicSize_Plus,
            () => camera.FollowTF.IsGone() ? Vector3.Zero : camera.FollowTF.Position, easeType);
    }

    private void MoveCamera(float delay, float duration, float size, Func<Vector3> getTarget, EEase easeType)
    {
        var camera = CameraManager.Instance;
        var (startSize, start) = (camera.OrthographicSize, camera.Position);
        var startTarget = start - camera.FollowOffset - camera.ShakeOffset;
        _cameraMove?.Stop();
        _cameraMove = Tween.Number(0, 1, duration, Move).Delay(delay).Ease(easeType).TiedTo(camera);

        void Move(float progress)
        {
            float share = ZoomShare(startSize, size, Math.Clamp(progress, 0, 1));
            float now = float.Lerp(startSize, size, share);
            var target = getTarget();
            camera.OrthographicSize = now;
            camera.Position = Vector3.Lerp(start, target + camera.FollowOffset + camera.ShakeOffset, share);
            camera.ApplyViewBounds(Vector3.Lerp(startTarget, target, share), now);
        }
    }

    // A zoom looks even when it changes the picture by the same factor in each frame, not by the same length.
    private static float ZoomShare(float from, float to, float progress)
    {
        float ratio = to / from;
        return MathF.Abs(ratio - 1) < 0.01f ? progress : (MathF.Pow(ratio, progress) - 1) / (ratio - 1);
    }
}
