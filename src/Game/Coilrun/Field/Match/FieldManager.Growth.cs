using System.Numerics;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.Skin;
using Coilrun.UserData;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>The arena that grows with the player, on stages that have one.</summary>
public sealed partial class FieldManager
{
    private const string PATH_FIELD_CLOUD = "Field/FieldObject/FieldCloud";

    private static readonly Vector3 UpgradeEffectOffset = new(0, 0.2f, 0);

    private FieldExpander? _fieldExpander;
    private FieldCloud? _fieldCloud;

    /// <summary>Where they begin in the smallest arena.</summary>
    private Vector3[] _enemyPositionOrigins = [];

    /// <summary>The arena is growing, from the announcement on. Nothing else may take hold of the player or the camera.</summary>
    public bool IsExpanding => _fieldExpander is { IsExpanding: true };

    // Whoever knows how an arena grows sees no clouds and less of it.
    private static bool IsGrowthNew => FieldExpander.LoadScore() < RemoteConfig.DB_EXPAND_FX_ATTEMPT.RemoteConfigAsInt();

    /// <summary>How large the arena is, compared with its smallest size.</summary>
    public float GetMapScale() => _fieldExpander?.CurrMapScale ?? 1;

    /// <summary>The player has bought an upgrade, with his snake in sight.</summary>
    public void OnUpgrade(EUpgradeType type)
    {
        if (type == EUpgradeType.Level)
        {
            Player.AddStartLevel();
            RefreshExpandScale();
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
        RefreshExpandScale();
    }

    /// <summary>Lets the numbers of the match step aside.</summary>
    public void ShowNumbers(bool isShown)
    {
        _uiManager?.SetVisible(isShown);
        if (!isShown) RestaurantEventManager.Instance.HideScores();
    }

    // The level at which he begins is one of them, and the arena fits it.
    private void RefreshAbilities()
    {
        Player.RefreshAbilityTable();
        RefreshExpandScale();
    }

    private void InitGrowth()
    {
        if (!_fieldConfig.IsDynamic) return;
        _fieldExpander = new FieldExpander(_fieldConfig);
        _fieldExpander.InitMapInfo(Player.BaseStat.Level);
        if (IsGrowthNew) _fieldCloud = ObjectUtil.LoadAndInstantiate<FieldCloud>(PATH_FIELD_CLOUD, Transform);
        if (_fieldGround?.Cloud is { } cloud) _fieldCloud?.Spread(cloud);
        _enemyPositionOrigins = Array.ConvertAll(_snakes.Enemies, static enemy => enemy.Transform.Parent!.Position); // its place in the template
        ExpandArena(GetMapScale(), _fieldExpander.CurrSpeedScale);
        Player.ApplyExpandField(Vector3.Zero, _fieldExpander.CurrScaleLevelMax);
        SpreadEnemies();
    }

    // With a higher start level the match may begin in a larger arena.
    private void RefreshExpandScale()
    {
        if (_fieldExpander is null) return;
        if (_fieldExpander.TryRefreshMapInfo(Player.BaseStat.Level))
        {
            ExpandArena(_fieldExpander.ScaleRatio, _fieldExpander.CurrSpeedScale);
            Player.NormalizeScaleLevel(_fieldExpander.CurrScaleLevelMax);
            foreach (var enemy in _snakes.Enemies) enemy.NormalizeScaleLevel(_fieldExpander.CurrScaleLevelMax);
        }

        SpreadEnemies();
    }

    private void ExpandArena(float ratio, float speed)
    {
        foreach (var place in (IEnumerable<FieldExpander.IExpanderable?>)[DynamicWall, _fieldGround, BossPath, Spawner, _fieldCloud])
            place?.ApplyExpandField(Vector3.Zero, ratio);
        _snakes.Boss?.ApplyExpandField(Vector3.Zero, ratio);
        Player.ApplyExpandFieldSpeedScale(speed);
        foreach (var enemy in _snakes.Enemies) enemy.ApplyExpandFieldSpeedScale(speed);
    }

    // A large player starts with as much room around him as a small one.
    private void SpreadEnemies()
    {
        const float RoomPerSize = 0.25f;
        float spread = Math.Max(GetMapScale(), Player.BaseStat.Scale.Y * RoomPerSize);
        foreach (var (enemy, origin) in _snakes.Enemies.Zip(_enemyPositionOrigins))
        {
            var place = ExpanderUtil.ExpandPosition(origin, Vector3.Zero, spread);
            enemy.Transform.Parent!.Position = place;
            enemy.SetHeadPosition(place);
        }
    }

    private void StartGrowth()
    {
        if (_fieldExpander is null) return;
        var arena = new GrowingArena(
            Player, _snakes.Boss, _snakes.Enemies, DynamicWall, _fieldGround, _fieldCloud, Spawner, BossPath,
            StageThemeData.GetData(UserDataManager.Stage.StageNumber)?.StageType ?? default);
        if (IsGrowthNew) _fieldExpander.StartExpand1(this, arena);
        else _fieldExpander.StartExpand2(this, arena);
    }

    // The camera would step back for the larger form before the arena has grown.
    private void OnChangeTransformLevel(int transformationLevel, bool isPlayingInGame)
    {
        if (!isPlayingInGame || _fieldExpander is null || !_fieldConfig.IsExpandMap(transformationLevel)) return;
        if (!IsGrowthNew && _fieldExpander.IsOutgrownAt(Player.BaseStat.Level)) FieldExpander.LockSize();
    }
}
