using System.Numerics;
using Engine;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>Leads the player's snake from step to step, while the camera walks around them.</summary>
public sealed class Obstacle_Stairs : CarryingObstacle
{
    private readonly List<Transform> _cameraPoints = [];

    /// <summary>From the foot to the end. Set by the template like the settings below.</summary>
    public IReadOnlyList<Transform> StairPoints { get; init; } = null!;

    public Transform LandingPoint { get; init; } = null!;

    /// <summary>In seconds.</summary>
    public float Duration { get; init; } = 2;

    public float WaveAmplitude { get; init; } = 0.5f;

    public float WaveFrequency { get; init; } = 1;

    /// <summary>From where the camera looks at each point.</summary>
    public Vector3 CameraOffset { get; init; } = new(100, 150, -100);

    public override EObstacleType Type => EObstacleType.Stairs;

    public void AddOnClimb(Action onClimb) => Done += onClimb;

    public void RemoveOnClimb(Action onClimb) => Done -= onClimb;

    protected override void OnInit()
    {
        base.OnInit();
        foreach (var point in StairPoints)
        {
            var camera = new SceneObject("CameraTF").Transform;
            camera.SetParent(point, keepWorldPlace: false);
            camera.LocalPosition = CameraOffset;
            camera.Rotation = Space.Look(point.Position - camera.Position);
            _cameraPoints.Add(camera);
        }
    }

    protected override object CreateContext(Action done) => new StairsEnterContext(
        StairPoints, _cameraPoints, LandingPoint, Duration, WaveAmplitude * Transform.WorldScale.X, WaveFrequency, done);
}
