/*
 * Gives the balance tables a common row shape, one float per row, and one set of key names. The
 * class is abstract, so rows belong to one of the derived tables, and code that uses these
 * constants can work with either. Keys that only one kind of match needs belong in its derived
 * class.
 */
namespace Ostrel.Statics;

/// <summary>A number of a match, and the keys that both tables of them have.</summary>
public abstract class BalanceData : Data
{
    /// <summary>
    /// Each constant spells its own name, and the text is what has to agree with the table.
    /// Renaming a constant alone changes no lookup; changing its text does.
    /// </summary>
    public const string snake_player_default_speed = "snake_player_default_speed";
    public const string snake_enemy_default_speed = "snake_enemy_default_speed";
    public const string snake_parts_distance = "snake_parts_distance";
    public const string snake_levelup_speed = "snake_levelup_speed";
    public const string snake_levelup_scale = "snake_levelup_scale";
    public const string snake_parts_count_max = "snake_parts_count_max";
    public const string snake_addbody_unit = "snake_addbody_unit";
    /// <summary>
    /// Keys ending in _min and _max come as pairs of separate rows, and nothing here checks that
    /// the lower one is smaller.
    /// </summary>
    public const string rule_respawn_interval_min = "rule_respawn_interval_min";
    public const string rule_respawn_interval_max = "rule_respawn_interval_max";
    public const string rule_grow_interval = "rule_grow_interval";
    public const string rule_grow_level_min = "rule_grow_level_min";
    public const string rule_grow_level_max = "rule_grow_level_max";
    public const string rule_grow_count = "rule_grow_count";
    public const string rule_grow_level_limit = "rule_grow_level_limit";
    public const string rule_feed_spawn_interval = "rule_feed_spawn_interval";
    public const string rule_feed_spawn_radius_min = "rule_feed_spawn_radius_min";
    public const string rule_feed_spawn_radius_max = "rule_feed_spawn_radius_max";
    public const string rule_item_spawn_interval_min = "rule_item_spawn_interval_min";
    public const string rule_item_spawn_interval_max = "rule_item_spawn_interval_max";
    public const string rule_item_spawn_radius = "rule_item_spawn_radius";
    public const string rule_respawn_bodycount_min = "rule_respawn_bodycount_min";
    public const string rule_respawn_bodycount_max = "rule_respawn_bodycount_max";
    public const string player_coin_min = "player_coin_min";
    public const string player_coin_max = "player_coin_max";
    public const string player_basic_coin_min = "player_basic_coin_min";
    public const string player_basic_coin_max = "player_basic_coin_max";
    public const string item_speed_start_duration = "item_speed_start_duration";
    public const string item_shield_start_duration = "item_shield_start_duration";
    public const string item_magnet_start_duration = "item_magnet_start_duration";

    /// <summary>
    /// Every number is a float, even under keys that name a count or a level, so code that needs a
    /// whole number has to convert it.
    /// </summary>
    public float value;
}
