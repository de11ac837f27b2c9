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
public sealed partial class PlayerSnake : FieldSnake, IBossFighter
{
    private const float SPEED_UPGRADE_VALUE = 0.05f; // for each upgrade

    private static readonly Vector2 RespawnRing = new(100, 150);
    private static readonly LogClassPrinter Printer = new("PlayerSnake", "#123456");

    private PlayerContext _playerContext = new();
    private SnakeBehavior_Boost _boostBehavior = null!; // like the other behaviours, there from Init on
    private SnakeBehavior_Drone _droneBehavior = null!;
    private SnakeBehavior_Airbone _airboneBehavior = null!;
    private SnakeBehavior_Passage _passageBehavior = null!;
    private bool _bossFighting;

    public override ESnakeType Type => ESnakeType.Player;

    /// <summary>Heads eaten.</summary>
    public int KillCount { get; private set; }

    public int EquipSkinID => Skin.SkinID;

    /// <summary>The skin that comes back after the match stood still.</summary>
    public int OriginEquipSkinID { get; set; }

    /// <summary>The level that comes back after the match stood still.</summary>
    public int OriginLevel { get; set; }

    public bool IsEquipFreeSkin { get; private set; }

    public AbilityTable AbilityTable { get; private set; } = new();

    /// <summary>How near and how far from the player rivals come back.</summary>
    public Vector2 VisibleDistRange => RespawnRing * (1 + (0.5f * BaseStat.TransformationLevel));

    /// <summary>True from the entry into an obstacle that carries the snake until all of it is through.</summary>
    public bool IsPassing => _passageBehavior.IsPassing;

    public override float FinalSpeed
    {
        get
        {
            float share = 1 + AbilityTable.GetValue(EAbilityType.MoveSpeed) + ExtraSpeed;
            float added = (SPEED_UPGRADE_VALUE * UserDataManager.Upgrade.Speed)
                + _boostBehavior.BoostSpeed_RV + _boostBehavior.BoostSpeed_BoostItem;
            return ((BaseStat.SpeedOutput * share) + added) * BaseStat.SpeedMultiplier;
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

    /// <summary>The match begins: what was earned while waiting for it doesn't count.</summary>
    public void OnStart()
    {
        Score = 0;
        RegainControl();
        OriginEquipSkinID = EquipSkinID;
        Head.StopRoutines();
        _boostBehavior.Clear();
        Items.Clear();
    }

    /// <inheritdoc cref="SnakeBehavior_Passage.MoveToTarget"/>
    public void MoveToTarget(Transform targetTF, float duration, bool resumeMove, Action? doneCallback) =>
        _passageBehavior.MoveToTarget(targetTF, duration, resumeMove, doneCallback);

    public void EquipSkinWithAbility(SkinItem skinItem)
    {
        EquipSkin(skinItem);
        RefreshAbilityTable();
    }

    /// <summary>Puts a skin on in mid-match, with its ability. Levels that it begins with come on top of those that he has.</summary>
    public void TryOn(SkinItem skinItem)
    {
        float before = AbilityTable.GetValue(EAbilityResourceType.Skin, EAbilityType.StartLevel);
        EquipSkin(skinItem);
        ReadAbilities();
        ApplyMouth();
        float more = AbilityTable.GetValue(EAbilityResourceType.Skin, EAbilityType.StartLevel) - before;
        for (; more >= 1; more--) TryAddBodyWithOutEXP();
    }

    /// <param name="isEquip">A skin is tried on for the rest of the match.</param>
    /// <param name="changeSkinID">The skin, which a second life and a break give back.</param>
    public void SetFreeSkinFlag(bool isEquip, int changeSkinID) => (IsEquipFreeSkin, OriginEquipSkinID) = (isEquip, changeSkinID);

    protected override void InitBehavior()
    {
        base.InitBehavior();
        _boostBehavior = AddBehavior(new SnakeBehavior_Boost(
            BaseInfo, () => Parts.Parts, TryAddBody, Items.ApplyMagnetItem,
            () => AbilityTable, BoostItemBuff.Datas, BoostRVBuff.Datas));
        _airboneBehavior = AddBehavior(new SnakeBehavior_Airbone(BaseInfo));
        _passageBehavior = AddBehavior(new SnakeBehavior_Passage(
            BaseInfo, Parts, State, FieldConfig.CAMERA_DEFAULT_ROTATION,
            () => FinalSpeed, ArrangeParts, rotation => NamePlate?.SetTMPRotation(rotation)));
        _passageBehavior.Hear(Collision);
        _droneBehavior = AddBehavior(new SnakeBehavior_Drone(BaseInfo));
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
        On(ECallbackType.OnEatBody, () =>
        {
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Snake_Eat_Body);
            _playerContext.OnEatBody?.Invoke();
        });
    }
}
