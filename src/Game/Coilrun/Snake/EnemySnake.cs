/*
 * Runs the life of a rival: Init once, then growth, death and return. Init stores the contexts,
 * builds behaviours and head, and only then adds bodies, so that the skin and flag callbacks are
 * already registered. Feed caught by the mouth arrives in OnGetFieldItem and calls TryAddBody. Die
 * notes the body count, clears weapon, items and states and reports the killer's name; Revive
 * reads that count back in Rebuild and plans when sight returns. ShowThreat keeps the verdict
 * against the player that WouldEatPlayer answers with.
 */
using System.Numerics;
using Coilrun.Field;
using Coilrun.Snake.Behavior;
using Engine;
using Engine.Drawing;
using Ostrel.Statics;

namespace Coilrun.Snake;

/// <summary>A rival: it wanders, goes for feed and smaller heads, and flees from bigger ones.</summary>
public sealed partial class EnemySnake : FieldSnake
{
    /// <summary>
    /// Under 90, so that YawAway keeps part of its heading pointing outwards: at (5, 0, 0) it lies
    /// between 20 and 160 degrees.
    /// </summary>
    private const float MostTurn = 70; // degrees

    private EnemyContext? _enemyContext;
    private bool _isStronger;

    public override ESnakeType Type => ESnakeType.Enemy;

    public int SkinID => Skin.SkinID;

    public override float FinalSpeed => BaseStat.SpeedOutput * (1 + ExtraSpeed) * BaseStat.SpeedMultiplier;

    protected override bool WouldEatPlayer => _isStronger;

    private EnemyContext EnemyContext => _enemyContext ?? throw new InvalidOperationException("The rival was not initialised");

    private float RandomYaw => Host.Chance.Range(0f, 360f);

    // Nobody begins a match by running into the player, who stands in the middle and looks about.
    private float YawAway =>
        float.RadiansToDegrees(MathF.Atan2(Transform.Position.X, Transform.Position.Z)) + Host.Chance.Range(-MostTurn, MostTurn);

    public void Init(BaseContext baseContext, EnemyContext enemyContext)
    {
        // Must come before InitSight, which reads the intervals through the property that throws
        // while this is null.
        _enemyContext = enemyContext;
        SetContext(baseContext);
        InitBehavior();
        InitHead();
        SetHeadRotation(Space.FromEuler(0, YawAway, 0));
        On(ECallbackType.OnAddBody, Skin.AddBodyAccessory);
        var flag = AddBehavior(new SnakeBehavior_Flag(() => Parts.Parts));
        On(ECallbackType.OnAddBody, flag.AdaptTailFlag);
        On(ECallbackType.OnRemoveBody, flag.AdaptTailFlag);
        EquipSkin(baseContext.SkinItem);
        SetOrigin(baseContext.Speed, speedScaler: 1);
        InitSight();
        if (FieldConfig.IsDynamic) BaseStat.SetUpdateScaleSpeed(10);
        AddBodies(FieldConfig.INITIAL_BODY_COUNT);
        UpdatePlate(bounce: false);
    }

    /// <summary>Comes back at a place, with a level and a name of its own.</summary>
    public void Revive(Vector3 position, int level, string newName)
    {
        // Set before Rebuild, which writes the name on the plate.
        BaseInfo.SetName(newName);
        SceneObject.SetActive(true);
        IsDead = false;
        Transform.Position = position;
        SetHeadPosition(position);
        Rebuild(level);
        EnableNamePlate(true);
        Mouth.EnableMagnet(false);
        Items.Clear();
        State?.RemoveState(ESnakeState.Frozen);
        Head.SceneObject.SetActive(true);
        Head.RebindAnimator();
        // Sight first goes off and its return is planned last: starting to move ends every routine before it.
        CloseEyes();
        StartMove();
        // A draw of 3 s with a multiplier of 0.5 leaves it blind for 1.5 s; the fixed first
        // addition isn't used again.
        OpenEyesLater(NextInterval() * EnemyContext.DetectIntervalChangeAmount);
        SetHeadRotation(Space.FromEuler(0, RandomYaw, 0));
    }

    public override void LevelUp(bool skipBounce, bool skipUpdateTmp, bool isPlayingInGame)
    {
        BaseStat.SetLevelForExpander(BaseStat.Level + 1);
        var thresholds = FieldConfig.TransformationLevels;
        int form = BaseStat.TransformationLevel;
        // Past the last threshold the length check stops the lookup. With thresholds 10 and 30,
        // level 10 brings the first change; 20 does nothing, as 30 is now the divisor.
        if (form < thresholds.Length && BaseStat.Level % thresholds[form] == 0)
        {
            BaseStat.TransformationLevel++;
            Skin.RefreshSkin();
        }

        AdaptNamePlateScale();
        if (!skipUpdateTmp) UpdatePlate(bounce: !skipBounce && !Head.IsCulling);
    }

    public override void TryBounceBody(bool skipBounceSoft, bool skipBounceForce)
    {
        if (BaseStat.Level % FieldConfig.ADD_BODY_UNIT != 0) return;
        bool hasRoom = Parts.PartCount <= FieldConfig.MAX_PART_COUNT;
        if (hasRoom) AddBody();
        // Without skipBounceForce it bounces either way; with it, only a snake without room does,
        // unless skipBounceSoft is set too.
        if (!skipBounceForce || (!hasRoom && !skipBounceSoft)) Parts.BounceBody();
    }

    public override void Die(ESnakeType killerType, string killerName)
    {
        // A repeated hit does nothing, so OnDie is reported once per life.
        if (IsDead || IsActiveState(ESnakeState.Invincible)) return;
        // Taken before CutBody(1) shortens the chain; the head isn't counted, so 12 parts give 11.
        Parts.LastBodyCount = Parts.PartCount - 1;
        IsDead = true;
        StopRoutines();
        Items.Clear();
        Weapon.RemoveWeapon();
        State?.ClearState();
        FieldFXPool.Instance.TrySpawnInkOnDead(Skin.ColorType, HeadPosition, BaseStat.Scale);
        Head.SceneObject.SetActive(false);
        CutBody(1);
        SceneObject.SetActive(false);
        BaseContext.OnDie(killerName);
    }

    /// <summary>Sizes the name plate so that it stays readable beside a bigger player.</summary>
    public void AdaptNamePlateScale() => NamePlate?.AdaptScale(BaseStat.Scale.X, EnemyContext.GetPlayerScaleValue());

    /// <summary>Shows in its face and on its name plate who would win.</summary>
    public void ShowThreat(int playerLevel)
    {
        bool isStronger = IsWin(playerLevel);
        // Redraws the outline only when the verdict flips, and not over that of an invincible
        // rival.
        if (isStronger != _isStronger)
        {
            // Stored before the outline is reset, so WouldEatPlayer already gives the new verdict.
            _isStronger = isStronger;
            if (!IsActiveState(ESnakeState.Invincible)) ResetOutlineColor();
        }

        Head.SetMood(isStronger ? EMood.Hungry : EMood.Worried);
        if (NamePlate.IsGone()) return;
        // The weaker colour comes without a rim, which also takes off an earlier one.
        if (isStronger) NamePlate.SetLevelColor(NamePlate.StrongerColor, NamePlate.StrongerRim);
        else NamePlate.SetLevelColor(NamePlate.WeakerColor);
    }

    public void ChangeSpawnFlesh(Action<Vector3, Vector3, Material?> action) =>
        BaseContext.ChangeSpawnFlesh(action);

    public void Boost_Shield_Cheat(float duration) => Items.ApplyShieldItem(duration);

    public override void OnGetFieldItem(FieldItem fieldItem)
    {
        // An item that reaches a rival already switched off is neither used nor returned here.
        if (this.IsGone() || !SceneObject.ActiveInHierarchy) return;
        var type = fieldItem.Type;
        switch (type)
        {
            case EFieldItemType.Speed:
                Items.ApplySpeedItem(BaseDuration(type), FieldConfig.GetItemExtraValue(type, BaseStat.Level));
                break;
            case EFieldItemType.Shield:
                Items.ApplyShieldItem(BaseDuration(type));
                break;
            case EFieldItemType.Magnet:
                Items.ApplyMagnetItem(BaseDuration(type));
                break;
            case EFieldItemType.Feed or EFieldItemType.Coin or EFieldItemType.Flesh or EFieldItemType.Feed_Physics:
                TryAddBody(levelUp: true, skipBounceSoft: true, skipBounceForce: false, skipUpdateTmp: false);
                break;
            case EFieldItemType.Shooter_Fire:
                EquipShooter(EProjectileType.Fire, EShootType.Forward, 3);
                break;
            case EFieldItemType.Shooter_Ice:
                EquipShooter(EProjectileType.Ice, EShootType.Forward, 3);
                break;
            case EFieldItemType.ChristmasBauble:
                break;
            case EFieldItemType.CoinBox:
                // Leaves without the common return below, since the box goes back to the pool
                // through the callback given to Open.
                OpenCoinBox(fieldItem);
                return;
            default:
                return;
        }

        FieldItemPool.Instance.Return(fieldItem);
    }

    private float BaseDuration(EFieldItemType type) => FieldConfig.GetItemStartDuration(type, 0);

    private void OpenCoinBox(FieldItem item)
    {
        // Out of the camera's view the box stays shut.
        if (item is CoinBox box && CameraManager.Instance.IsInViewport(item.Transform.Position))
            box.Open(() => FieldItemPool.Instance.Return(box), BaseStat.Scale);
    }

    private void UpdatePlate(bool bounce) => NamePlate?.UpdateText(PlateText(BaseStat.Level, BaseInfo.Name), bounce);

    private void Rebuild(int level)
    {
        BaseStat.SetLevelForExpander(level);
        SetOrigin(BaseStat.OriginSpeed, BaseStat.SpeedScaler);
        // Starts at 1, so a ScaleLevel of 4 upgrades three times.
        for (int step = 1; step < BaseStat.ScaleLevel; step++) UpgradeBaseStat();
        Transform.LocalScale = BaseStat.Scale;
        // With bounds of 5 and 20, a rival that died with 2 bodies returns with 5.
        Parts.LastBodyCount = Math.Clamp(
            Parts.LastBodyCount, FieldConfig.RESPAWN_BODY_COUNT_MIN, FieldConfig.RESPAWN_BODY_COUNT_MAX);
        AddBodies(Parts.LastBodyCount);
        // Counts the leading thresholds below the level: of 10, 30 and 60, level 40 passes 2.
        // TakeWhile needs them ascending.
        BaseStat.TransformationLevel = FieldConfig.TransformationLevels.TakeWhile(threshold => threshold < level).Count();
        Skin.RefreshSkin();
        AdaptNamePlateScale();
        UpdatePlate(bounce: false);
    }
}
