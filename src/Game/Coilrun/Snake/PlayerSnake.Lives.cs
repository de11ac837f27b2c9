/*
 * Decides what a bite does to the player, and takes him through death, revival and the duel with
 * the boss. OnBodyEnterHead acts on the verdict for one part, while Die ends the whole snake;
 * Revive rebuilds it from the body count that Die left in Parts.LastBodyCount. ReadyToBossFight
 * must come before StartBossFight, because it lines him up and sets _bossFighting. That flag makes
 * Die leave the body lying, to be lost part by part in OnBodyEnterHead.
 */
using System.Numerics;
using Coilrun.BossFight;
using Coilrun.Field;
using Coilrun.GlobalEvent;
using Coilrun.Util;
using Engine;
using Engine.Contacts;
using Engine.Motion;
using Ostrel.Statics;

namespace Coilrun.Snake;

/// <summary>Bites, death and what comes after it, and the duel.</summary>
public sealed partial class PlayerSnake
{
    private const float DEFAULT_INVINCIBLE_DURATION = 4; // seconds
    private const float BITTEN_SHAKE = 0.03f; // of what the camera sees

    protected override Action<ESnakeType, ESnakeType>? OnHitProjectile => _playerContext.OnHitProjectile;

    public override void OnBodyEnterHead(Collider my, Collider other)
    {
        // Part and head may be null, and then there is nothing to act on. A cut costs a living
        // snake its body from that part on, but a dead one just the part that was touched; a bite
        // that the body withstands only shows a crash.
        var (result, part, head) = JudgeBody(my, other);
        if (part is null || head is null) return;
        if (result == EBodyResult.Cut && IsDead)
        {
            LosePart(part);
        }
        else if (result == EBodyResult.Cut)
        {
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Snake_Body_Cut);
            // Tied to the size of the view, so that a shake looks equally strong at each zoom: at
            // a size of 20 it is 0.6.
            CameraManager.Instance.Shake(BITTEN_SHAKE * CameraManager.Instance.TargetOrthographicSize);
            CutBody(part, head.BaseType);
        }
        else if (result == EBodyResult.Holds)
        {
            ShowCrash(part.WorldPos, force: true);
        }
    }

    public override void Die(ESnakeType killerType, string killerName)
    {
        // A second killer in the same frame ends here, so the death is counted and reported once.
        // Nor can he die while invincible.
        if (IsDead || IsActiveState(ESnakeState.Invincible)) return;
        // Noted before CutBody takes the parts away, since Revive needs it. The head isn't
        // counted: 12 parts are kept as 11.
        Parts.LastBodyCount = Parts.PartCount - 1;
        IsDead = true;
        StopAll();
        ClearEffects();
        FieldFXPool.Instance.TrySpawnInkOnDead(Skin.ColorType, HeadPosition, BaseStat.Scale);
        if (_bossFighting) FadeNamePlate();
        Head.SceneObject.SetActive(false);
        GlobalEventManager.AddValue(EGlobalEventType.Die, 1);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Snake_Death);
        // In a duel only the head disappears. The object stays active with its body, and OnDie
        // isn't told from here.
        if (_bossFighting) return;
        CutBody(1);
        SceneObject.SetActive(false);
        BaseContext.OnDie(killerName);
    }

    /// <summary>Back to life where it died, protected for a moment.</summary>
    public void Revive()
    {
        SceneObject.SetActive(true);
        IsDead = false;
        RegainControl();
        Mouth.EnableMagnet(false);
        // Items and states are cleared before the shield and the speed item are given below; the
        // other way round, both would be lost at once.
        Items.Clear();
        State?.ClearState();
        Head.SceneObject.SetActive(true);
        Head.RebindAnimator();
        StartMove();
        ActiveInvincible();
        ApplyItem(EFieldItemType.Speed, rate: 1);
        // Whoever died short comes back with a minimum: with a minimum of 5, a count of 3 becomes
        // 5 and one of 40 stays.
        Parts.LastBodyCount = Math.Max(Parts.LastBodyCount, FieldConfig.RESPAWN_BODY_COUNT_MIN);
        AddBodies(Parts.LastBodyCount);
    }

    public void ActiveInvincible() => Items.ApplyShieldItem(DEFAULT_INVINCIBLE_DURATION);

    /// <summary>Lines the snake up for the duel with the boss.</summary>
    public void ReadyToBossFight(Vector3 startPos)
    {
        StopAll();
        Parts.StartMoveBody();
        StopCameraCulling();
        Head.StopRoutines();
        Mouth.EnableMagnet(false);
        ClearEffects();
        Head.PlayIdleAnimation();
        if (FieldConfig.IsDynamic) FitIntoDuel();
        // Its letters are measured against the snake.
        NamePlate?.FaceDuel(IBossFighter.BOSSFIGHT_ROTATION);
        // Comes after FitIntoDuel, because that changes the distance between the parts. It also
        // gives back parts lent at home and returns the plate to the head.
        ArrangeParts(startPos, Vector3.UnitZ);
        // From here on Die takes its duel branch.
        _bossFighting = true;
    }

    /// <summary>Goes at the boss.</summary>
    public void StartBossFight(Vector3 endPosition, float duration, Curve ease)
    {
        StartRoutine(Co_Approach(endPosition, duration, ease));
        Parts.StartMoveBody();
    }

    /// <summary>Also ends a way that the snake was on.</summary>
    protected override void StopAll()
    {
        base.StopAll();
        _airboneBehavior.Land();
        _passageBehavior.Cancel();
    }

    // As large as a grown arena lets him become, he would hide the boss.
    private void FitIntoDuel()
    {
        const int MostSteps = 875;
        // Levels above the limit look alike: 1200 is drawn like 875. Distance and scale both use
        // these steps, so the parts stay in proportion, and the level itself isn't touched.
        int steps = Math.Min(BaseStat.Level, MostSteps);
        Parts.PartDistance = FieldConfig.ORIGIN_BODY_DISTANCE + (FieldConfig.LEVEL_UP_SCALE * steps);
        BaseStat.SetScale(Vector3.One + (FieldConfig.LEVEL_UP_SCALE_VECTOR * steps));
        Transform.LocalScale = BaseStat.Scale;
    }

    private void ClearEffects()
    {
        // Shared by death and the line-up for the duel, so whatever gives him a new temporary
        // effect should be ended here too.
        _boostBehavior.Clear();
        Items.Clear();
        Weapon.RemoveWeapon();
        _droneBehavior.ClearDrone();
        State?.ClearState();
    }

    // The body lies there after a lost duel, and rivals may eat it.
    private void LosePart(SnakePart part)
    {
        // Ink and flesh take their place from the part, so both come before it is removed and
        // handed to the pool, where it may be used again.
        FieldFXPool.Instance.TrySpawnInk(Skin.ColorType, part.WorldPos, BaseStat.Scale * 3, kill: false);
        BaseContext.SpawnFlesh(part.WorldPos, BaseStat.Scale, Skin.FleshMaterial);
        Parts.Remove(part);
        // Only body parts belong to this pool; any other kind is just taken off the snake.
        if (part is SnakeBody body) BodyPool.Instance.Return(body);
    }
}
