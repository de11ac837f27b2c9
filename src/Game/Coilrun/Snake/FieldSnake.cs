/*
 * Wires up what a field snake consists of and drives its head. InitBehavior builds the behaviours
 * and gives them handlers and functions rather than the snake; contacts then come back through the
 * tables of the collision behaviour, and caught items through OnGetFieldItem. Obstacle areas add a
 * state on entry and remove it on exit, which ExtraSpeed turns into speed. Co_MoveHead reads
 * FinalSpeed anew for each frame in which the snake moves. Subclasses decide on that speed, on
 * items and on walls.
 */
using System.Collections;
using Coilrun.Field;
using Coilrun.Snake.Behavior;
using Engine.Contacts;
using Ostrel.Statics;

namespace Coilrun.Snake;

/// <summary>What the player and his rivals share: they pick things up, carry weapons and feel the ground.</summary>
public abstract partial class FieldSnake : BaseSnake, IFieldSnake
{
    /// <summary>
    /// In both kinds of area at once the shares cancel out; with one that speeds up and an item
    /// share of 0.2, ExtraSpeed is 0.7.
    /// </summary>
    private const float AreaSpeed = 0.5f; // of its speed

    public abstract float FinalSpeed { get; }

    protected SnakeBehavior_FieldItem Items { get; private set; } = null!; // like the other behaviours, there from Init on

    protected SnakeBehavior_Weapon Weapon { get; private set; } = null!;

    /// <summary>What items and the ground add to the speed, as a share of it.</summary>
    protected float ExtraSpeed => Items.SpeedMultiplier
        + (IsActiveState(ESnakeState.Speed_Up) ? AreaSpeed : 0) - (IsActiveState(ESnakeState.Speed_Down) ? AreaSpeed : 0);

    public abstract void OnGetFieldItem(FieldItem fieldItem);

    public abstract void OnHeadEnterWall(Collider my, Collider other);

    public void SetSpeedMultiplier(float multiplier) => BaseStat.SpeedMultiplier = multiplier;

    public void ReplaceHeadBehavior_Classic()
    {
        // Null leaves the head layer without a handler; a body is answered by OnEnterPart_Classic
        // instead of OnHeadEnterBody.
        Collision.ReplaceOnEnterSelf(ObjectLayer.Head, null);
        Collision.ReplaceOnEnterSelf(ObjectLayer.Body, OnEnterPart_Classic);
    }

    public void EquipShooter(EProjectileType projectileType, EShootType shootType, int count) =>
        Weapon.EquipShooter(Head.PlayShootAnimation, projectileType, shootType, count);

    protected virtual void InitBehavior()
    {
        var (dynamicMouth, fixedMouth) = (DynamicMouth!, FixedMouth!); // a snake's template has both
        // The tables are, in order: head by layer, obstacle entered by type, obstacle left by
        // type, body by layer. Walls have no exit entry, as touching one adds no state to remove.
        var collision = new SnakeBehavior_Collision(
            new()
            {
                [ObjectLayer.Head] = OnHeadEnterHead,
                [ObjectLayer.Body] = OnHeadEnterBody,
                [ObjectLayer.Wall] = OnHeadEnterWall,
                [ObjectLayer.Projectile] = OnHeadEnterProjectile,
            },
            new()
            {
                [EObstacleType.Wall] = OnHeadEnterObstacleWall,
                [EObstacleType.EffectArea_SpeedUp] = OnHeadEnterObstacleEffectAreaSpeedUp,
                [EObstacleType.EffectArea_SpeedDown] = OnHeadEnterObstacleEffectAreaSpeedDown,
            },
            new()
            {
                [EObstacleType.EffectArea_SpeedUp] = OnHeadExitObstacleEffectAreaSpeedUp,
                [EObstacleType.EffectArea_SpeedDown] = OnHeadExitObstacleEffectAreaSpeedDown,
            },
            new()
            {
                [ObjectLayer.Head] = OnBodyEnterHead,
                [ObjectLayer.Projectile] = OnBodyEnterProjectile,
            });
        // Calling Co_MoveHead only makes the enumerator. Its body runs later, which matters
        // because FinalSpeed needs Items, set further down.
        var parts = new SnakeBehavior_Parts(BaseInfo, (int)FieldConfig.MAX_PART_COUNT, Co_MoveHead());
        var mouth = new SnakeBehavior_Mouth(
            BaseInfo, dynamicMouth, fixedMouth, () => Head.IsShooting, Head.TryPlayEatAnimation, OnGetFieldItem);
        // The functions are read at call time, so the skin sees the current parts and form.
        var skin = new SnakeBehavior_Skin(() => parts.Parts, () => BaseStat.TransformationLevel, ResetOutlineColor);
        SetBehaviors(parts, collision, mouth, skin);
        // Comes after the mouth, whose magnet it switches.
        Items = AddBehavior(new SnakeBehavior_FieldItem(BaseInfo, mouth.EnableMagnet, EnableInvincibleState));
        State = AddBehavior(new SnakeBehavior_State(BaseInfo, () => parts.Parts, ChangeOutlineColor, ResetOutlineColor));
        Weapon = AddBehavior(new SnakeBehavior_Weapon(BaseInfo));
    }

    /// <summary>The head ran into a wall that stands on the arena.</summary>
    protected virtual void OnHeadEnterObstacleWall(object? argument)
    {
    }

    private void OnHeadEnterObstacleEffectAreaSpeedUp(object? argument) => State?.AddState(ESnakeState.Speed_Up);

    private void OnHeadExitObstacleEffectAreaSpeedUp(object? argument) => State?.RemoveState(ESnakeState.Speed_Up);

    private void OnHeadEnterObstacleEffectAreaSpeedDown(object? argument) => State?.AddState(ESnakeState.Speed_Down);

    private void OnHeadExitObstacleEffectAreaSpeedDown(object? argument) => State?.RemoveState(ESnakeState.Speed_Down);

    private IEnumerator Co_MoveHead()
    {
        // Never ends, so that the same routine goes on after the snake has come back.
        while (true)
        {
            // Dead, paused or frozen snakes skip the frame but keep the routine. At speed 10 and
            // 0.02 s a frame the head moves 0.2.
            if (!IsDead && !IsPaused && !IsActiveState(ESnakeState.Frozen))
                MoveHead(FinalSpeed * Host.Clock.DeltaTime);
            yield return null;
        }
    }
}
