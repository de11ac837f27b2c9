using System.Numerics;
using Coilrun.SeasonEvent.Christmas;
using Coilrun.Skin;
using Coilrun.Snake;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>The arena behind the lobby: what the player gets there shows at once on his snake.</summary>
public sealed partial class FieldManager
{
    private const string PATH_FIELD_FX_SNOW = "Field/FieldFX/FX_Snow";

    private static readonly Vector3 UpgradeEffectOffset = new(0, 0.2f, 0);
    private static readonly Vector3 AboveHead = new(0, 10, 0);
    private static readonly Quaternion Falling = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -MathF.PI / 2);

    // A match has enough to look at without it.
    private Transform? _eventFX;

    /// <summary>Shows the arena with its player in the middle, or hides it.</summary>
    public void SetActive(bool isActive)
    {
        if (isActive)
        {
            InitCamera();
            CameraManager.Instance.FollowTF = Player.BaseInfo.HeadTF;
        }

        SceneObject.SetActive(isActive);
    }

    /// <summary>Changes the ground after a victory.</summary>
    public void PromoteFieldGround(int preStage, int nextStage, Action doneCallback)
    {
        Printer.Log("PromoteFieldGround", $"{preStage}스테이지 바닥에서 {nextStage}스테이지 바닥으로 바뀝니다");
        _arena.PromoteFieldGround(preStage, nextStage, doneCallback);
    }

    /// <summary>The player has bought an upgrade, with his snake in sight.</summary>
    public void OnUpgrade(EUpgradeType type)
    {
        if (type == EUpgradeType.Level)
        {
            Player.AddStartLevel();
            _growth?.Refresh();
        }

        var effect = type switch
        {
            EUpgradeType.Item => EFieldFXType.Upgrade_Item,
            EUpgradeType.Speed => EFieldFXType.Upgrade_Speed,
            _ => EFieldFXType.Upgrade_Level,
        };
        FieldFXPool.Instance.Spawn(
            effect, Player.HeadPosition + UpgradeEffectOffset, Player.BaseStat.Scale * 3, Space.FromEuler(-90, 0, 0));
    }

    /// <summary>The player has learned something for good.</summary>
    public void OnPurchaseTalent() => RefreshAbilities();

    /// <summary>The player has chosen another look of feed, with which he may begin higher.</summary>
    public void OnEquipFeed()
    {
        // In a match that has just ended his level is still to be read.
        if (!_ready) RefreshAbilities();
    }

    /// <summary>The player has put another skin on, which helps him from the next match on.</summary>
    public void OnEquipSkin(SkinItem skin)
    {
        // In a match that has just ended his level is still to be read.
        if (_ready)
        {
            Player.EquipSkin(skin);
            return;
        }

        Player.EquipSkinWithAbility(skin);
        RestartGrowth();
    }

    private void RefreshAbilities()
    {
        Player.RefreshAbilityTable();
        RestartGrowth();
    }

    // The level at which he begins is an ability, and may have fallen as well as risen.
    private void RestartGrowth()
    {
        Player.ResetGrowth();
        if (_growth is null) Player.ApplyBaseStat();
        else _growth.Restart();
    }

    private void LetItSnow(PlayerSnake player)
    {
        if (ChristmasEventManager.Instance.IsLive)
            _eventFX = ObjectUtil.LoadAndInstantiate<Transform>(PATH_FIELD_FX_SNOW, player.BaseInfo.HeadTF, AboveHead, null, Falling);
    }
}
