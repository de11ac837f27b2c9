/*
 * Handles projectiles that touch a snake. The head and body handlers find the touched part and
 * pass it to TakeHit, which drops hits that don't count, shows the effect and then decides by
 * projectile type and invincibility; Suffer applies fire and ice and tells OnHitProjectile. A hit
 * that counts ends with the projectile released, whatever it did to the snake.
 */
using System.Numerics;
using Coilrun.Field;
using Coilrun.Util;
using Coilrun.Weapon;
using Engine.Contacts;
using Ostrel.Statics;

namespace Coilrun.Snake;

/// <summary>What flies into a snake: fire kills a head and cuts a body, ice freezes, a bullet only cuts.</summary>
public abstract partial class FieldSnake
{
    private const float HitHeight = 2;
    private const float HitSize = 10; // sizes of the snake
    private const float HitShake = 0.04f; // of what the camera sees

    /// <summary>Told who shot and who was hit, once fire or ice took effect.</summary>
    protected abstract Action<ESnakeType, ESnakeType>? OnHitProjectile { get; }

    public void OnHeadEnterProjectile(Collider my, Collider other) => TakeHit(Head, other);

    public void OnBodyEnterProjectile(Collider my, Collider other)
    {
        if (SnakePart.Identify(my) is { } part) TakeHit(part, other);
    }

    private void TakeHit(SnakePart part, Collider other)
    {
        // A snake can't hit itself: a projectile that belongs to this very head is not released
        // here, nor is one that meets a paused snake.
        if (IsPaused || other.Get<Projectile>() is not { } projectile || projectile.BaseInfo.HeadTF == Head.Transform) return;
        ShowHit(projectile.Type, part);
        if (projectile.Type == EProjectileType.Bullet)
        {
            // On the head a bullet shows its effect and is used up, but does no harm.
            if (part != Head) CutBody(part, projectile.BaseInfo.Type);
        }
        else if (IsActiveState(ESnakeState.Invincible))
        {
            FieldFXPool.Instance.SpawnShieldFX(this, part.Transform);
        }
        else
        {
            Suffer(projectile, part);
        }

        projectile.Release();
    }

    private void Suffer(Projectile projectile, SnakePart part)
    {
        var shooter = projectile.BaseInfo;
        // Ice freezes whether it meets head or body; the part only matters to fire.
        if (projectile.Type == EProjectileType.Ice) State?.AddState(ESnakeState.Frozen);
        else if (part == Head) Die(shooter.Type, shooter.Name);
        else CutBody(part, shooter.Type);
        OnHitProjectile?.Invoke(shooter.Type, Type);
    }

    private void ShowHit(EProjectileType type, SnakePart part)
    {
        // The head cases stand first, since the bare type below them would match a head as well.
        var (effect, moment) = type switch
        {
            EProjectileType.Fire when part == Head =>
                (EFieldFXType.Explosion_Fire, ESensoryFeedbackMoment.Snake_Fire_Projectile_Hit_Head),
            EProjectileType.Fire => (EFieldFXType.Explosion_Fire, ESensoryFeedbackMoment.Snake_Fire_Projectile_Hit_Body),
            EProjectileType.Ice when part == Head =>
                (EFieldFXType.Explosion_Ice, ESensoryFeedbackMoment.Snake_Ice_Projectile_Hit_Head),
            EProjectileType.Ice => (EFieldFXType.Explosion_Ice, ESensoryFeedbackMoment.Snake_Ice_Projectile_Hit_Body),
            _ => (EFieldFXType.Explosion_Bullet, ESensoryFeedbackMoment.Unknown),
        };
        var place = part.WorldPos + new Vector3(0, HitHeight, 0);
        FieldFXPool.Instance.TrySpawnFX(effect, place, BaseStat.Scale * HitSize, force: true);
        if (moment != ESensoryFeedbackMoment.Unknown) SensoryFeedbackManager.DoFeedback(moment);
        // At a target size of 25 the shake is 0.04 * 25 = 1, so it grows with the visible area.
        var camera = CameraManager.Instance;
        // What nobody sees shakes nobody.
        if (type == EProjectileType.Fire && camera.IsInViewport(place)) camera.Shake(HitShake * camera.TargetOrthographicSize);
    }
}
