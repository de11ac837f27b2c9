/*
 * Gathers the numbers that rule a match from one of two balance tables, chosen by whether the
 * arena grows. The constructor reads them through Value and Whole and keeps them in read-only
 * members, so a later change in those tables does not reach a match that is under way. The item
 * functions for extra value and extra duration ask the level-based buff table at the time of the
 * call instead. Forms of a snake are looked up by number in an array that is either written in
 * code or read from the table.
 */
using System.Numerics;
using Engine;
using Ostrel.Statics;
using static Coilrun.Ability.LevelBasedBuffTable;
using Key = Ostrel.Statics.BalanceData_TimeAttack;

namespace Coilrun.Field;

/// <summary>The balance values of one match. Nothing changes them once it has begun.</summary>
public sealed partial class FieldConfig
{
    public readonly float ENEMY_SPAWN_OFFSET_MIN = 40;
    public readonly float ENEMY_SPAWN_OFFSET_MAX = 5;
    public readonly float ENEMY_CHECK_DELAY = 1; // seconds
    public readonly float NO_RESPAWN_TIME_RATE = 0.9f;
    public readonly int INITIAL_BODY_COUNT = 4;
    public readonly float CAMERA_DEFAULT_ORTHOGRAPHIC_SIZE = 20;
    public readonly Quaternion CAMERA_DEFAULT_ROTATION = Space.FromEuler(45, 0, 0);
    public readonly float CAMERA_DEFAULT_FOV = 30;
    public readonly Vector3 CAMERA_DEFAULT_OFFSET = new(0, 200, -200);
    public readonly Vector3 CAMERA_DEFAULT_POSITION = new(0, 100, -100);

    /// <summary>
    /// How many numbered rows a match without growth reads from the table, from 1 up to this.
    /// </summary>
    private const int StaticTransformations = 5;

    /// <summary>
    /// Form n lies at index n - 1, so the order matters. In the dynamic list the entries that
    /// expand the map carry the same levels as the steps in MapConfig.SetScaleTable; change both
    /// together, or IsExpandMap and FieldExpander disagree.
    /// </summary>
    private readonly TransformationConfig[] _transformationConfigs;

    /// <param name="isDynamic">Whether the arena of this match grows with the player.</param>
    public FieldConfig(bool isDynamic)
    {
        // Has to come before the first Value or Whole, because Value picks its table by it. Set
        // later, it would still be false and a dynamic match would read the static numbers.
        IsDynamic = isDynamic;
        if (isDynamic) Host.Current.Log.Info($"FieldConfig 다이나믹 밸런스 활성화 : {IsDynamic}");
        Grow = new GrowConfig(
            Value(Key.rule_grow_interval),
            Whole(Key.rule_grow_count),
            Whole(Key.rule_grow_level_limit),
            Whole(Key.rule_grow_level_min),
            Whole(Key.rule_grow_level_max));
        Map = new MapConfig(400);
        // Without this the table stays empty: GetScaleTable then gives an empty list and
        // GetScaleInfo gives null.
        if (isDynamic) Map.SetScaleTable();
        // The dynamic forms are fixed in code; the static ones come from the table and never
        // expand the map.
        _transformationConfigs = isDynamic
            ? DynamicTransformations()
            : [.. Enumerable.Range(1, StaticTransformations).Select(StaticTransformation)];
        TransformationLevels = [.. _transformationConfigs.Select(config => config.Level)];

        PlayerSpeed = Value(Key.snake_player_default_speed);
        EnemySpeed = Value(Key.snake_enemy_default_speed);
        EarnCoinMin = Whole(Key.player_coin_min);
        EarnCoinMax = Whole(Key.player_coin_max);
        BasicCoinMin = Value(Key.player_basic_coin_min);
        BasicCoinMax = Value(Key.player_basic_coin_max);
        RespawnIntervalRange = new Vector2(Value(Key.rule_respawn_interval_min), Value(Key.rule_respawn_interval_max));
        ItemSpawnRadius = Value(Key.rule_item_spawn_radius);
        ItemSpawnInterval = new Vector2(Value(Key.rule_item_spawn_interval_min), Value(Key.rule_item_spawn_interval_max));
        FeedSpawnRadiusRange = new Vector2(Value(Key.rule_feed_spawn_radius_min), Value(Key.rule_feed_spawn_radius_max));
        FeedSpawnInterval = Value(Key.rule_feed_spawn_interval);
        ORIGIN_BODY_DISTANCE = Value(Key.snake_parts_distance);
        LEVEL_UP_SPEED = Value(Key.snake_levelup_speed);
        LEVEL_UP_SCALE = Value(Key.snake_levelup_scale);
        LEVEL_UP_SCALE_VECTOR = new Vector3(LEVEL_UP_SCALE);
        MAX_PART_COUNT = Whole(Key.snake_parts_count_max);
        ADD_BODY_UNIT = Whole(Key.snake_addbody_unit);
        RESPAWN_BODY_COUNT_MIN = Whole(Key.rule_respawn_bodycount_min);
        RESPAWN_BODY_COUNT_MAX = Whole(Key.rule_respawn_bodycount_max);
        // A dynamic match has no upper level and does not ask the table for one.
        GROW_MAX_LEVEL = isDynamic ? int.MaxValue : Whole(Key.snake_grow_max_level);
        // The product is a float, so int.MaxValue does not overflow here: with 0.01 a level the
        // limit would be about 21 million, which in practice is none.
        GROW_MAX_SCALE = LEVEL_UP_SCALE * GROW_MAX_LEVEL;

        // Read once here and captured by the function below, so asking for a duration during the
        // match costs no table lookup. The level passed in is ignored, and a type without a start
        // duration logs an error and lasts 0 seconds.
        float speed = Value(Key.item_speed_start_duration);
        float shield = Value(Key.item_shield_start_duration);
        float magnet = Value(Key.item_magnet_start_duration);
        GetItemStartDuration = (type, _) => type switch
        {
            EFieldItemType.Speed => speed,
            EFieldItemType.Shield => shield,
            EFieldItemType.Magnet => magnet,
            _ => NotSupported("GetItemStartDuration", type),
        };
    }

    public bool IsDynamic { get; }

    public GrowConfig Grow { get; }

    public MapConfig Map { get; }

    public float PlayerSpeed { get; }

    public float EnemySpeed { get; }

    public int EarnCoinMin { get; }

    public int EarnCoinMax { get; }

    public float BasicCoinMin { get; }

    public float BasicCoinMax { get; }

    /// <summary>Seconds between two rivals that come back, from x to y.</summary>
    public Vector2 RespawnIntervalRange { get; }

    public float ItemSpawnRadius { get; }

    /// <summary>
    /// Seconds, with the least in x and the most in y.
    /// </summary>
    public Vector2 ItemSpawnInterval { get; }

    /// <summary>
    /// The least radius in x and the greatest in y.
    /// </summary>
    public Vector2 FeedSpawnRadiusRange { get; }

    public float FeedSpawnInterval { get; }

    /// <summary>The levels at which a snake changes its form.</summary>
    public int[] TransformationLevels { get; }

    public float ORIGIN_BODY_DISTANCE { get; }

    public float LEVEL_UP_SPEED { get; }

    public float LEVEL_UP_SCALE { get; }

    public Vector3 LEVEL_UP_SCALE_VECTOR { get; }

    /// <summary>
    /// Kept as a float but read through Whole, so it holds no fraction.
    /// </summary>
    public float MAX_PART_COUNT { get; }

    /// <summary>A body part comes with every so many levels.</summary>
    public int ADD_BODY_UNIT { get; }

    public int RESPAWN_BODY_COUNT_MIN { get; }

    public int RESPAWN_BODY_COUNT_MAX { get; }

    public int GROW_MAX_LEVEL { get; }

    /// <summary>
    /// The scale gained at GROW_MAX_LEVEL, derived from it and LEVEL_UP_SCALE.
    /// </summary>
    public float GROW_MAX_SCALE { get; }

    /// <summary>How strong an item is at a snake's level.</summary>
    public Func<EFieldItemType, int, float> GetItemExtraValue { get; } = static (type, level) =>
        type == EFieldItemType.Speed ? Instance.GetValue(EType.SpeedBuff, level) : NotSupported("GetItemExtraValue", type);

    /// <summary>How long an item lasts, in seconds.</summary>
    public Func<EFieldItemType, int, float> GetItemStartDuration { get; }

    /// <summary>How much longer it lasts at an upgrade level.</summary>
    public Func<EFieldItemType, int, float> GetItemExtraDuration { get; } = static (type, upgradeLevel) => type switch
    {
        EFieldItemType.Speed => Instance.GetValue(EType.SpeedExtraDuration, upgradeLevel),
        EFieldItemType.Shield => Instance.GetValue(EType.ShieldExtraDuration, upgradeLevel),
        EFieldItemType.Magnet => Instance.GetValue(EType.MagnetExtraDuration, upgradeLevel),
        _ => 0,
    };

    /// <summary>Whether the arena grows when the player takes this form.</summary>
    public bool IsExpandMap(int transformationLevel) => Transformation(transformationLevel)?.IsExpandMap ?? false;

    /// <summary>
    /// 0 for a number past the last form, so the camera then gets no extra distance.
    /// </summary>
    public float GetCameraOffset(int transformationLevel) => Transformation(transformationLevel)?.CameraOffset ?? 0;

    /// <summary>
    /// Returns a value rather than throwing, so that it can stand as an arm of the switch
    /// expressions and the match goes on with 0.
    /// </summary>
    private static float NotSupported(string function, EFieldItemType type)
    {
        Host.Current.Log.Error($"{function}: {type} is not supported");
        return 0;
    }

    /// <summary>
    /// Form 1 is the first entry, and 0 or less is treated like 1. Form 4 of a dynamic match gives
    /// index 3: level 875, offset 150, map expands. Past the end, such as form 6 of the five static
    /// ones, the result is null and the callers fall back to false or 0.
    /// </summary>
    private TransformationConfig? Transformation(int level) =>
        _transformationConfigs.ElementAtOrDefault(Math.Max(level - 1, 0));

    /// <summary>
    /// Builds the keys from the number, so the table needs a level row and a camera row for each
    /// number from 1 to StaticTransformations.
    /// </summary>
    private TransformationConfig StaticTransformation(int number) =>
        new(Whole($"snake_transformation_level_{number}"), Value($"player_camera_offset_level_{number}"), false);

    /// <summary>
    /// The cast cuts the fraction off towards zero: 3.9 becomes 3.
    /// </summary>
    private int Whole(string key) => (int)Value(key);

    /// <summary>
    /// Both tables are asked with the same key strings, so a key added for one kind of match needs
    /// a row in the other as well. A missing row is logged and counts as 0, which lets the
    /// constructor finish.
    /// </summary>
    private float Value(string key)
    {
        float? value = IsDynamic
            ? DataBase.Get<BalanceData_TimeAttack_Dynamic>(key)?.value
            : DataBase.Get<BalanceData_TimeAttack>(key)?.value;
        if (value is null) Host.Current.Log.Error($"[Coilrun.Field.FieldConfig] {key} 값이 없습니다.");
        return value ?? 0;
    }
}
