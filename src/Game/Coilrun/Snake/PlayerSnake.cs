using System.Collections;
using System.Numerics;
using Coilrun.Ability;
using Coilrun.BossFight;
using Coilrun.Field;
using Coilrun.Skin;
using Coilrun.Snake.Behavior;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Snake;

/// <summary>The snake that the player steers.</summary>
public sealed partial class PlayerSnake : BaseSnake, IFieldSnake, IBossFighter
{
    private const float SPEED_UPGRADE_VALUE = 0.05f; // for each upgrade
    private const float AREA_SPEED = 0.5f; // of its speed

    private static readonly Vector2 RespawnRing = new(100, 150);
    private static readonly LogClassPrinter Printer = new("PlayerSnake", "#123456");

    private PlayerContext _playerContext = new();
    private SnakeBehavior_FieldItem _itemBehavior = null!; // like the other behaviours, there from Init on
    private SnakeBehavior_Weapon _weaponBehavior = null!;
    private SnakeBehavior_Boost _boostBehavior = null!;
    private bool _bossFighting;
    private bool _enableInput = true;
    private Routine? _coWait;

    public override ESnakeType Type => ESnakeType.Player;

    /// <summary>Heads eaten.</summary>
    public int KillCount { get; private set; }

    public int EquipSkinID => Skin.SkinID;

    /// <summary>The skin that comes back after one that was only tried on.</summary>
    public int OriginEquipSkinID { get; set; }

    /// <summary>The level that comes back after the match stood still.</summary>
    public int OriginLevel { get; set; }

    public bool IsEquipFreeSkin { get; private set; }

    public AbilityTable AbilityTable { get; private set; } = new();

    /// <summary>How near and how far from the player rivals come back.</summary>
    public Vector2 VisibleDistRange => RespawnRing * (1 + (0.5f * BaseStat.TransformationLevel));

    public float FinalSpeed
    {
        get
        {
            float output = BaseStat.SpeedOutput;
            float areas =
                (IsActiveState(ESnakeState.Speed_Up) ? AREA_SPEED : 0) - (IsActiveState(ESnakeState.Speed_Down) ? AREA_SPEED : 0);
            float share = 1 + AbilityTable.GetValue(EAbilityType.MoveSpeed) + _itemBehavior.SpeedMultiplier + areas;
            float added = (SPEED_UPGRADE_VALUE * UserDataManager.Upgrade.Speed)
                + _boostBehavior.BoostSpeed_RV + _boostBehavior.BoostSpeed_BoostItem;
            return ((output * share) + added) * BaseStat.SpeedMultiplier;
        }
    }

    public void Init(BaseContext baseContext, PlayerContext playerContext)
    {
        _playerContext = playerContext;
        SetContext(baseContext);
        InitBehavior();
        InitHead();
        if (!NamePlate.IsGone()) NamePlate.SetLevelColor(NamePlate.YouColor);
        InitCallbackDict();
        SetOrigin(baseContext.Speed, speedScaler: 1);
        EquipSkin(baseContext.SkinItem);
        RefreshAbilityTable();
        OriginEquipSkinID = EquipSkinID;
        UserDataManager.Profile.OnChangedNickNameEvent += RefreshNickName;
        AddBodies(FieldConfig.INITIAL_BODY_COUNT);
        Skin.RefreshAccessory();
    }

    public override void ClearBehavior()
    {
        UserDataManager.Profile.OnChangedNickNameEvent -= RefreshNickName;
        base.ClearBehavior();
    }

    /// <summary>Heads where the stick points; up on the screen is +z.</summary>
    public void UpdateDirection(Vector2 dir)
    {
        if (_enableInput && !IsPaused && SteeringRules.Heading(dir) is { } heading) SetHeadRotation(heading);
    }

    /// <summary>The player wins ties: losing to an equal feels unfair.</summary>
    public override bool IsWin(int otherLevel) => BaseStat.Level >= otherLevel;

    /// <summary>The match begins: what was earned while waiting for it doesn't count.</summary>
    public void OnStart()
    {
        Score = 0;
        OriginEquipSkinID = EquipSkinID;
        Head.StopRoutines();
        _boostBehavior.Clear();
        _itemBehavior.Clear();
    }

    public void EquipSkinWithAbility(SkinItem skinItem)
    {
        EquipSkin(skinItem);
        RefreshAbilityTable();
    }

    /// <param name="isEquip">A skin is tried on.</param>
    /// <param name="changeSkinID">The one that comes back after it.</param>
    public void SetFreeSkinFlag(bool isEquip, int changeSkinID) => (IsEquipFreeSkin, OriginEquipSkinID) = (isEquip, changeSkinID);

    public void SetSpeedMultiplier(float multiplier) => BaseStat.SpeedMultiplier = multiplier;

    public void ReplaceHeadBehavior_Classic()
    {
        Collision.ReplaceOnEnterSelf(ObjectLayer.Head, null);
        Collision.ReplaceOnEnterSelf(ObjectLayer.Body, OnEnterPart_Classic);
    }

    private void InitCallbackDict()
    {
        On(ECallbackType.OnAddBody, Skin.AddBodyAccessory);
        On(ECallbackType.OnAddBody, _boostBehavior.AdaptTailSpeedFX_Boost);
        On(ECallbackType.OnRemoveBody, _boostBehavior.AdaptTailSpeedFX_Boost);
        On(ECallbackType.OnEatHead, () =>
        {
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Snake_Eat_Head);
            if (_playerContext.OnKill is { } onKill) onKill(++KillCount);
            UserDataManager.InGameStatistics.AddCount(EAchievementEvent.KillEnemy);
        });
        On(ECallbackType.OnEatBody, () => SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Snake_Eat_Body));
    }

    private void InitBehavior()
    {
        var (dynamicMouth, fixedMouth) = (DynamicMouth!, FixedMouth!); // a snake's template has both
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
                [EObstacleType.EffectArea_SpeedUp] = _ => State?.AddState(ESnakeState.Speed_Up),
                [EObstacleType.EffectArea_SpeedDown] = _ => State?.AddState(ESnakeState.Speed_Down),
            },
            new()
            {
                [EObstacleType.EffectArea_SpeedUp] = _ => State?.RemoveState(ESnakeState.Speed_Up),
                [EObstacleType.EffectArea_SpeedDown] = _ => State?.RemoveState(ESnakeState.Speed_Down),
            },
            new()
            {
                [ObjectLayer.Head] = OnBodyEnterHead,
                [ObjectLayer.Projectile] = OnBodyEnterProjectile,
            });
        var parts = new SnakeBehavior_Parts(BaseInfo, (int)FieldConfig.MAX_PART_COUNT, Co_MoveHead());
        var mouth = new SnakeBehavior_Mouth(
            BaseInfo, dynamicMouth, fixedMouth, () => Head.IsShooting, Head.TryPlayEatAnimation, OnGetFieldItem);
        var skin = new SnakeBehavior_Skin(() => parts.Parts, () => BaseStat.TransformationLevel, ResetOutlineColor);
        _itemBehavior = new SnakeBehavior_FieldItem(BaseInfo, mouth.EnableMagnet, EnableInvincibleState);
        State = new SnakeBehavior_State(BaseInfo, () => parts.Parts, ChangeOutlineColor, ResetOutlineColor);
        _weaponBehavior = new SnakeBehavior_Weapon();
        _boostBehavior = new SnakeBehavior_Boost(
            BaseInfo, () => parts.Parts, TryAddBody, _itemBehavior.ApplyMagnetItem,
            () => AbilityTable, BoostItemBuff.Datas, BoostRVBuff.Datas);
        SetBehaviors(parts, collision, mouth, skin, _itemBehavior, State, _weaponBehavior, _boostBehavior);
    }

    private IEnumerator Co_MoveHead()
    {
        // Never ends, so that the same routine goes on after a revive.
        while (true)
        {
            if (!IsDead && !IsPaused && !IsActiveState(ESnakeState.Frozen))
                MoveHead(FinalSpeed * Host.Clock.DeltaTime);
            yield return null;
        }
    }
}
