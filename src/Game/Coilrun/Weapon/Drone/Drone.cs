using System.Collections;
using System.Numerics;
using Coilrun.Snake;
using Coilrun.Util;
using Engine;
using Engine.Particles;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Weapon.Drone;

/// <summary>Hovers beside a head and shoots where it is told to.</summary>
public sealed class Drone : Component
{
    private const string PATH_WEAPON_PROJECTILE = "Weapon/Projectile/Projectile_";
    private const string PATH_WEAPON_SHOOT = "Weapon/FX/FX_Shoot_";
    private const float AimHold = 0.5f; // seconds
    private const float LeaveTime = 0.1f;

    private BaseInfo? _baseInfo;
    private Projectile? _projectileRes;
    private ParticleEffect? _shootFX;
    private Vector3 _offset;
    private Func<Vector3> _getScale = static () => Vector3.One;
    private Routine? _coLookAt;
    private float _baseHeight;
    private float _elapsed;

    public EProjectileType ProjectileType { get; init; } = EProjectileType.Bullet;

    /// <summary>The share of the way to its place that it makes in a second.</summary>
    public float FollowSpeed { get; init; } = 5;

    public float SwingSpeed { get; init; } = 2;

    public float SwingAmplitude { get; init; } = 0.5f;

    public float SwingOffset { get; init; } = 0.5f;

    /// <summary>How fast it turns to where its snake looks.</summary>
    public float ForwardSpeed { get; init; } = 3;

    /// <summary>Seconds in which it turns to its target.</summary>
    public float LookAtDuration { get; init; } = 0.2f;

    /// <summary>Seconds of a bullet's flight.</summary>
    public float ShootDuration { get; init; } = 0.5f;

    /// <summary>Where the bullets come out.</summary>
    public Transform StartTF { get; init; } = null!;

    /// <param name="owner">Whose head it follows.</param>
    /// <param name="offset">Its place beside the head, in sizes of the snake.</param>
    /// <param name="getScale">The size of the snake.</param>
    public void Init(BaseInfo owner, Vector3 offset, Func<Vector3> getScale)
    {
        (_baseInfo, _offset, _getScale) = (owner, offset, getScale);
        _projectileRes = Host.Content.Get<Projectile>(PATH_WEAPON_PROJECTILE + ProjectileType);
        _shootFX = ObjectUtil.Instantiate(Host.Content.Get<ParticleEffect>(PATH_WEAPON_SHOOT + ProjectileType), StartTF);
        _shootFX?.Reset();
        _baseHeight = Transform.Position.Y + SwingOffset;
    }

    public void Shoot(Transform target)
    {
        if (_baseInfo is null) return;
        _coLookAt?.Stop();
        _coLookAt = StartRoutine(Co_LookAt(target.Position));
        if (ObjectUtil.Instantiate(_projectileRes, null, scale: _getScale()) is not { } projectile) return;
        projectile.Init(new ProjectileContext(ProjectileType, _baseInfo, StartTF.Position, ShootDuration), target);
        _shootFX?.Restart();
    }

    /// <summary>Its time is over.</summary>
    public void Release()
    {
        _baseInfo = null;
        StartRoutine(SimpleLerp.Co_LerpScale(
            Transform, Transform.LocalScale, Vector3.Zero, AnimationCurveHelper.Preset.EaseIn, LeaveTime, SceneObject.Destroy));
    }

    protected override void Update()
    {
        if (_baseInfo is not { IsPaused: false } owner) return;
        float seconds = Host.Clock.DeltaTime;
        _elapsed += seconds;
        var scale = _getScale();
        float share = Math.Clamp(FollowSpeed * seconds, 0, 1);
        var (from, goal) = (Transform.Position, owner.HeadPos + (_offset * scale.X));
        Transform.Position = new Vector3(
            float.Lerp(from.X, goal.X, share),
            _baseHeight + (SwingAmplitude * MathF.Sin(_elapsed * SwingSpeed)),
            float.Lerp(from.Z, goal.Z, share));
        Transform.LocalScale = Vector3.Lerp(Transform.LocalScale, scale, share);
        if (_coLookAt is { IsOver: false }) return;
        Transform.Rotation = Quaternion.Lerp(
            Transform.Rotation, Space.Look(owner.HeadTF.Forward), Math.Clamp(ForwardSpeed * seconds, 0, 1));
    }

    private IEnumerator Co_LookAt(Vector3 place)
    {
        yield return SimpleLerp.Co_LerpRotation(
            Transform, Transform.Rotation, Space.Look(place - Transform.Position), LookAtDuration, AnimationCurveHelper.Preset.Linear);
        yield return CoroutineUtil.WaitForSeconds(AimHold);
    }
}
