using System.Numerics;
using Engine;

namespace Coilrun;

/// <summary>The camera, lent for a while: it goes back as it was found.</summary>
public sealed class CameraLoan
{
    private readonly CameraManager _camera = CameraManager.Instance;
    private readonly Transform? _target;
    private readonly Quaternion _rotation;
    private float _added;

    public CameraLoan()
    {
        _target = _camera.FollowTF;
        _rotation = _camera.Rotation;
        FollowSpeed = _camera.FollowSpeed;
    }

    /// <summary>The camera's speed before it was lent.</summary>
    public float FollowSpeed { get; }

    /// <summary>Lets it see so much more, or less. Its own size may change meanwhile.</summary>
    public void Widen(float size)
    {
        _camera.TargetOrthographicSize_Plus += size;
        _added += size;
    }

    public void GiveBack()
    {
        Widen(-_added);
        _camera.FollowTF = _target;
        _camera.FollowSpeed = FollowSpeed;
        _camera.Rotation = _rotation;
    }
}
