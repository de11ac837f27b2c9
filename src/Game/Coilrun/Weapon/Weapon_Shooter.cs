/*
 * Runs a snake's attack from its head: orbs appear, a charge plays, and projectiles leave singly
 * or in volleys. Init must come first, because it stores the context and loads what the projectile
 * type needs. Attack then starts one of two routines, of which one at a time is kept in _coAttack.
 * Both go through Co_Charge, which holds them until the head's animation calls back and isStop no
 * longer holds, then through ShowShot and Shoot.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Particles;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Weapon;

/// <summary>Shows its shots as orbs round the head, charges, and lets them fly one by one or in volleys.</summary>
public sealed class Weapon_Shooter : Component, IWeapon
{
    /// <summary>
    /// The name of the projectile type is added to each of these paths, so Fire loads
    /// "Weapon/Projectile/Projectile_Fire". Renaming an enum value therefore means renaming its
    /// assets.
    /// </summary>
    private const string PATH_WEAPON_PROJECTILE = "Weapon/Projectile/Projectile_";
    private const string PATH_WEAPON_CHARGE = "Weapon/FX/FX_Charge_";
    private const string PATH_WEAPON_SHOOT = "Weapon/FX/FX_Shoot_";
    private const string PATH_WEAPON_ORB = "Weapon/Orb/Orb_";

    private WeaponContext? _context;
    private Projectile? _projectileRes;
    private ParticleEffect? _chargeFX;
    private ParticleEffect? _shootFX;
    private ParticleSystemGroup? _psGroup;
    private Routine? _coAttack;

    public enum EShootMode
    {
        /// <summary>One after the other.</summary>
        Single = 0,

        /// <summary>In volleys.</summary>
        Multi = 1,
    }

    /// <summary>Seconds of a shot's flight.</summary>
    public float ProjectileDuration { get; init; } = 5;

    /// <summary>How much faster than its snake a shot flies.</summary>
    public float SpeedRate { get; init; } = 2;

    /// <summary>Size of a shot, in sizes of its snake.</summary>
    public float ScaleRate { get; init; } = 1.5f;

    /// <summary>At which speed the head spits and the charge runs.</summary>
    public float ShootSpeed { get; init; } = 3;

    /// <summary>Seconds before the first shot, in which the orbs appear.</summary>
    public float ShootDelay { get; init; } = 0.5f;

    /// <summary>Seconds after each shot.</summary>
    public float ShootInterval { get; init; } = 1.5f;

    /// <summary>Where the shots come out.</summary>
    public Transform StartTF { get; init; } = null!;

    public Vector3 ChargeFXOffset { get; init; } = new(0, 1.7f, -0.5f);

    public Vector3 ShootFXOffset { get; init; } = new(0, 1.7f, -0.8f);

    public Vector3 ShootFXScale { get; init; } = new(1.2f);

    /// <summary>One orb for each shot that is left.</summary>
    public OrbRotator Rotator { get; init; } = null!;

    public EWeaponType Type => EWeaponType.Shooter;

    /// <summary>
    /// Turns a missing Init into a clear exception instead of a null reference somewhere in a
    /// routine.
    /// </summary>
    private WeaponContext Context => _context ?? throw new InvalidOperationException("Nobody carries it");

    private Vector3 Forward => Context.BaseInfo.HeadTF.Forward;

    public void Init(WeaponContext context)
    {
        _context = context;
        // The parent is set before the local values, which count relative to the head.
        Transform.SetParent(context.BaseInfo.HeadTF, keepWorldPlace: false);
        (Transform.LocalPosition, Transform.LocalScale, Transform.LocalRotation) = (Vector3.Zero, Vector3.One, Quaternion.Identity);
        string type = $"{context.ProjectileType}";
        _projectileRes = Host.Content.Get<Projectile>(PATH_WEAPON_PROJECTILE + type);
        _chargeFX = CreateEffect(PATH_WEAPON_CHARGE + type, ChargeFXOffset, Vector3.One);
        _psGroup = _chargeFX?.Get<ParticleSystemGroup>();
        _shootFX = CreateEffect(PATH_WEAPON_SHOOT + type, ShootFXOffset, ShootFXScale);
        Rotator.Init(Host.Content.Get<SceneObject>(PATH_WEAPON_ORB + type));
    }

    public void Release()
    {
        // The check lets this be called again after the object has gone.
        if (!this.IsGone()) SceneObject.Destroy();
    }

    public void Attack(int count, Func<bool> isStop)
    {
        // An inactive weapon ignores the call, and a routine already stored stays as it is.
        if (!SceneObject.ActiveInHierarchy) return;
        _coAttack?.Stop();
        // The stopped routine can't remove its remaining orbs any more, so they are cleared before
        // the new one adds its own.
        Rotator.Release();
        bool isSingle = ShootRules.GetShootMode(Context.AttackType) == EShootMode.Single;
        _coAttack = StartRoutine(isSingle ? Co_AttackSingle(count, isStop) : Co_AttackMulti(count, isStop));
    }

    // One after the other, straight on.
    private IEnumerator Co_AttackSingle(int count, Func<bool> isStop)
    {
        yield return CoroutineUtil.WaitForSeconds(ShootDelay);
        // All orbs appear at once here and go one by one. With the default times 3 shots take 0.5
        // + 3 * 1.5 = 5 seconds, plus the charges.
        Rotator.AddOrbs(count, ShootDelay);
        for (int i = 0; i < count; i++)
        {
            yield return Co_Charge(isStop);
            ShowShot();
            Shoot(Forward);
            Rotator.RemoveOrbs(1);
            yield return CoroutineUtil.WaitForSeconds(ShootInterval);
        }
    }

    private IEnumerator Co_AttackMulti(int count, Func<bool> isStop)
    {
        yield return CoroutineUtil.WaitForSeconds(ShootDelay);
        int volleys = ShootRules.GetShootCount(Context.AttackType, count);
        // Whole-number division: 6 shots as Fan_Narrow_Twice make two volleys of 3, at -15, 0 and
        // 15 degrees.
        float[] angles = ShootRules.GetAngles(Context.AttackType, count / volleys);
        for (int i = 0; i < volleys; i++)
        {
            Rotator.AddOrbs(angles.Length, ShootDelay);
            yield return Co_Charge(isStop);
            ShowShot();
            // Read after the charge, so the volley follows where the head points by then, and
            // once, so its shots share one middle.
            var forward = Forward;
            foreach (float angle in angles) Shoot(ShootRules.Turn(forward, angle));
            Rotator.RemoveOrbs(angles.Length);
            yield return CoroutineUtil.WaitForSeconds(ShootInterval);
        }
    }

    // A match that pauses in the middle of it lets the shot go afterwards.
    private IEnumerator Co_Charge(Func<bool> isStop)
    {
        while (isStop()) yield return null;
        bool isCharged = false;
        // The callback only sets the flag. The loop below looks at isStop again in each frame, so
        // a charge that ends during a stop waits without being repeated.
        Charge(() => isCharged = true);
        while (!isCharged || isStop()) yield return null;
    }

    private void Charge(Action done)
    {
        // Particles and head animation get the same speed, which keeps the charge in step with the
        // moment of firing.
        _psGroup?.SetSimulateSpeed(ShootSpeed);
        _chargeFX?.Restart();
        if (Context.ProjectileType == EProjectileType.Fire)
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Weapon_Fire_Charge);
        else if (Context.ProjectileType == EProjectileType.Ice)
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Weapon_Ice_Charge);
        Context.PlayShootAni(done, ShootSpeed);
    }

    // Once for all shots that leave together.
    private void ShowShot()
    {
        _shootFX?.Restart();
        if (Context.ProjectileType == EProjectileType.Fire)
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Weapon_Fire_Shot);
        else if (Context.ProjectileType == EProjectileType.Ice)
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Weapon_Ice_Shot);
    }

    private void Shoot(Vector3 direction)
    {
        // Without a projectile nothing flies, yet the caller still removes the orb. The null
        // parent keeps a shot from turning with the head.
        if (ObjectUtil.Instantiate(_projectileRes, null) is not { } projectile) return;
        var owner = Context.BaseInfo;
        // Distance is speed times time: a snake at speed 4 shoots 4 * 2 * 5 = 40 units far with
        // the defaults.
        float reach = owner.Speed * SpeedRate * ProjectileDuration;
        // Half the shot's own height: a snake of scale 2 gives 2 * 1.5 * 0.5 = 1.5. The target
        // keeps this height, so the flight is level.
        var start = StartTF.Position with { Y = owner.Scale.Y * ScaleRate * 0.5f };
        var target = start + ((direction with { Y = 0 }) * reach);
        projectile.Init(
            new ProjectileContext(Context.ProjectileType, owner, start, ProjectileDuration), target, owner.Scale * ScaleRate);
    }

    private ParticleEffect? CreateEffect(string path, Vector3 offset, Vector3 scale)
    {
        // May give null, which is why each use of an effect is guarded.
        var effect = ObjectUtil.Instantiate(Host.Content.Get<ParticleEffect>(path), StartTF, offset, scale);
        effect?.Reset();
        return effect;
    }
}
