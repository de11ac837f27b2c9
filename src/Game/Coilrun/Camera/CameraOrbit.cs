using System.Numerics;
using Engine;

namespace Coilrun;

/// <summary>Turns the camera around something that moves, and keeps it in the middle of the picture.</summary>
public sealed class CameraOrbit
{
    private const float BoxFactor = 1.7f; // a turned picture reaches further to the sides than the view box

    private readonly CameraManager _camera;
    private readonly float _distance;
    private Vector3 _behind;

    /// <param name="camera">Follows nothing by itself meanwhile.</param>
    /// <param name="center">What it has followed up to now.</param>
    public CameraOrbit(CameraManager camera, Vector3 center)
    {
        _camera = camera;
        _distance = camera.FollowOffset.Length();
        _behind = camera.Position - PlaceFor(center, camera.Rotation);
    }

    public void Look(Vector3 center, Quaternion rotation)
    {
        // It had not quite caught up when the turn began.
        _behind *= 1 - Math.Clamp(_camera.FollowSpeed * Host.Current.Clock.DeltaTime, 0, 1);
        _camera.Position = PlaceFor(center, rotation) + _behind;
        _camera.Rotation = rotation;
        _camera.ApplyViewBounds(center, _camera.OrthographicSize * BoxFactor);
    }

    private Vector3 PlaceFor(Vector3 center, Quaternion rotation) =>
        center - (Vector3.Transform(Vector3.UnitZ, rotation) * _distance);
}
