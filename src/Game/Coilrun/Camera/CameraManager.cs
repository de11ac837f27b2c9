using System.Collections;
using System.Numerics;
using Engine;
using Engine.Drawing;
using Ostrel.Util;
using SceneCamera = Engine.Drawing.Camera;

namespace Coilrun;

/// <summary>The one camera of the run: follows its target from above, breathes with its size and shakes on hits.</summary>
public sealed class CameraManager : BehaviourBase
{
    private const string PATH_CAMERA_MANAGER = "CameraManager";
    private const float ORTHO_SIZE_LEPR_SPEED = 2; // per second
    private const float SHAKE_DURATION = 0.19f; // seconds
    private const float SHAKE_MAGNITUDE = 3.5f; // world units

    // The view box reaches further than the picture, so that nothing appears at its edge.
    private const float BoxWidthFactor = 1.5f;
    private const float BoxDepthFactor = 1.2f;
    private const float BoxHalfHeight = 250;

    private static readonly LogClassPrinter Printer = new("CameraManager", "#FFFFFF");

    private SceneCamera? _mainCamera;
    private Vector3 _followOffset;
    private Routine? _coShake;
    private Vector3 _viewCenter;
    private Vector3 _viewExtents;
    private Vector3 _slope; // of its lines of sight, for each unit that they fall; none while they run along the ground

    public static CameraManager Instance => Host.Current.Get<Holder>().Find();

    public Transform? FollowTF { get; set; }

    /// <summary>The share of the way to the target that it makes in a second.</summary>
    public float FollowSpeed { get; set; } = 15;

    /// <summary>The size towards which it eases; exactly 0 leaves the camera alone.</summary>
    public float TargetOrthographicSize { get; set; }

    /// <summary>What a boost adds to the size and takes away again.</summary>
    public float TargetOrthographicSize_Plus { get; set; }

    public Vector3 ShakeOffset { get; set; }

    public bool LockedOffset { get; set; }

    public bool LockedPosition { get; set; }

    public bool LockedOrthoSize { get; set; }

    public Vector3 FollowOffset
    {
        get => _followOffset;
        set
        {
            if (!LockedOffset) _followOffset = value;
        }
    }

    public Vector3 Position { get => Transform.Position; set => Transform.Position = value; }

    public Quaternion Rotation { get => Transform.Rotation; set => Transform.Rotation = value; }

    public bool IsOrthographic { get => MainCamera.IsOrthographic; set => MainCamera.IsOrthographic = value; }

    public float OrthographicSize { get => MainCamera.OrthographicSize; set => MainCamera.OrthographicSize = value; }

    public float FOV { get => MainCamera.FieldOfView; set => MainCamera.FieldOfView = value; }

    public EClearFlags ClearFlags { get => MainCamera.ClearFlags; set => MainCamera.ClearFlags = value; }

    public float NearClipPlane { get => MainCamera.NearClipPlane; set => MainCamera.NearClipPlane = value; }

    public float FarClipPlane { get => MainCamera.FarClipPlane; set => MainCamera.FarClipPlane = value; }

    private SceneCamera MainCamera => _mainCamera ??= Get<SceneCamera>() ?? SceneObject.Add<SceneCamera>();

    public void AddCullingMask(int mask) => MainCamera.CullingMask |= mask;

    public void RemoveCullingMask(int mask) => MainCamera.CullingMask &= ~mask;

    /// <summary>The colour where the camera sees neither the sky of a ground nor anything else.</summary>
    public void SetSkybox(Material mat) => MainCamera.Background = mat.Color;

    public Vector3 WorldToViewportPoint(Vector3 pos) => MainCamera.WorldToViewportPoint(pos);

    public Vector3 ViewportToWorldPoint(Vector3 pos) => MainCamera.ViewportToWorldPoint(pos);

    public Vector3 WorldToScreenPoint(Vector3 pos) => MainCamera.WorldToScreenPoint(pos);

    /// <summary>Whether a point is on the screen, or near it by a share of its size.</summary>
    public bool IsInViewport(Vector3 pos, float offset = 0)
    {
        var point = MainCamera.WorldToViewportPoint(pos);
        return point.X >= -offset && point.X <= 1 + offset && point.Y >= -offset && point.Y <= 1 + offset;
    }

    /// <summary>Whether a point lies in the box around what the camera shows, however high or deep it is.</summary>
    public bool IsInViewrect(Vector3 pos)
    {
        var distance = Vector3.Abs(OnGround(pos) - _viewCenter);
        return distance.X <= _viewExtents.X && distance.Y <= _viewExtents.Y && distance.Z <= _viewExtents.Z;
    }

    /// <summary>Lays the view box around what it shows. Whoever moves the camera itself calls it, too.</summary>
    /// <param name="position">What it looks at, or is on its way to.</param>
    /// <param name="orthographicSize">Half the height that the picture shows.</param>
    public void ApplyViewBounds(Vector3 position, float orthographicSize)
    {
        float pitch = Transform.Euler.X * Space.Degree;
        var forward = Transform.Forward;
        bool looksDown = forward.Y < -0.1f;
        _slope = looksDown ? forward / forward.Y : Vector3.Zero;
        // What it looks at may still lie far outside.
        _viewCenter = OnGround(looksDown ? Position : position);
        _viewExtents = new Vector3(
            BoxWidthFactor * orthographicSize * Screen.Aspect,
            BoxHalfHeight,
            BoxDepthFactor * orthographicSize / MathF.Cos(pitch));
    }

    /// <summary>Shakes once; a shake that is running goes on undisturbed.</summary>
    /// <param name="magnitude">In world units.</param>
    public void Shake(float magnitude = SHAKE_MAGNITUDE)
    {
        if (_coShake is { IsOver: false }) return;
        _coShake = StartRoutine(Co_Shake(magnitude));
    }

    /// <summary>Flies on an arc, turning on the way.</summary>
    public void MoveArc(Vector3 to, float arcHeight, float duration, Quaternion toRot, Action? onComplete = null) =>
        StartRoutine(Co_Move(CameraFlight.Arc(Position, to, arcHeight), to, duration, toRot, onComplete));

    public void MoveLinear(Vector3 to, float duration, Quaternion toRot, Action? onComplete = null) =>
        StartRoutine(Co_Move(CameraFlight.Around(Vector3.Zero, Position, to), to, duration, toRot, onComplete));

    /// <summary>Flies from point to point and rests at each for its time.</summary>
    public void MoveThroughPoints(
        Transform[]? points, float[]? waitTimes, bool useArc, float arcHeight, float moveDuration, Action? onComplete = null)
    {
        if (points is not { Length: > 0 })
        {
            Host.Log.Error("[CameraManager] 포인트가 없습니다.");
            onComplete?.Invoke();
        }
        else if (waitTimes?.Length != points.Length)
        {
            Host.Log.Error("[CameraManager] waitTimes 배열의 길이가 포인트와 다릅니다.");
            onComplete?.Invoke();
        }
        else
        {
            StartRoutine(Co_MoveThroughPoints(points, waitTimes, useArc, arcHeight, moveDuration, onComplete));
        }
    }

    protected override void LateUpdate()
    {
        Follow();
        Host.Get<CameraCulling>().Check(this, Host.Clock.Time);
    }

    private void Follow()
    {
        if (FollowTF.IsGone() || TargetOrthographicSize == 0) return;
        float deltaTime = Host.Clock.DeltaTime;
        float wanted = TargetOrthographicSize + TargetOrthographicSize_Plus;
        float size = OrthographicSize + Math.Clamp(deltaTime * ORTHO_SIZE_LEPR_SPEED, 0, 1) * (wanted - OrthographicSize);
        if (!LockedOrthoSize) OrthographicSize = size;
        if (!LockedPosition)
        {
            var goal = FollowTF.Position + FollowOffset + ShakeOffset;
            Position += Math.Clamp(deltaTime * FollowSpeed, 0, 1) * (goal - Position);
        }

        // Whoever holds both moves the box, too.
        if (!LockedOrthoSize || !LockedPosition) ApplyViewBounds(FollowTF.Position, OrthographicSize);
    }

    // Where the line of sight through it meets the ground, or the place itself while the camera looks along the ground.
    private Vector3 OnGround(Vector3 place) => place - (_slope * place.Y);

    private IEnumerator Co_Shake(float magnitude)
    {
        var origin = ShakeOffset;
        for (float elapsed = 0; elapsed < SHAKE_DURATION; elapsed += Host.Clock.DeltaTime)
        {
            var push = new Vector3(Host.Chance.Range(-1f, 1f), Host.Chance.Range(-1f, 1f), 0);
            ShakeOffset = origin + push * magnitude;
            yield return Wait.EndOfFrame;
        }

        ShakeOffset = origin;
    }

    private IEnumerator Co_Move(CameraFlight flight, Vector3 to, float duration, Quaternion toRot, Action? onComplete)
    {
        var fromRot = Rotation;
        for (float elapsed = 0; elapsed < duration; elapsed += Host.Clock.DeltaTime)
        {
            float t = Math.Clamp(elapsed / duration, 0, 1);
            Position = flight.At(t);
            Rotation = Quaternion.Slerp(fromRot, toRot, t);
            yield return null;
        }

        Position = to;
        Rotation = toRot;
        onComplete?.Invoke();
    }

    private IEnumerator Co_MoveThroughPoints(
        Transform[] points, float[] waitTimes, bool useArc, float arcHeight, float moveDuration, Action? onComplete)
    {
        for (int i = 0; i < points.Length; i++)
        {
            var to = points[i].Position;
            var flight = useArc ? CameraFlight.Arc(Position, to, arcHeight) : CameraFlight.Around(Vector3.Zero, Position, to);
            yield return Co_Move(flight, to, moveDuration, points[i].Rotation, null);
            if (waitTimes[i] > 0) yield return Wait.Seconds(waitTimes[i]);
        }

        onComplete?.Invoke();
    }

    /// <summary>Keeps the rig of the run, and makes a new one should it be gone.</summary>
    private sealed class Holder
    {
        private CameraManager? _instance;

        public CameraManager Find()
        {
            if (!_instance.IsGone()) return _instance;
            _instance = ObjectUtil.LoadAndInstantiate<CameraManager>(PATH_CAMERA_MANAGER, null);
            if (_instance is null)
            {
                Printer.Error("Instance", PATH_CAMERA_MANAGER + "에 프리팹이 없습니다.");
                _instance = new SceneObject(PATH_CAMERA_MANAGER).Add<CameraManager>();
            }

            _instance.SceneObject.KeepAcrossScenes();
            return _instance;
        }
    }
}
