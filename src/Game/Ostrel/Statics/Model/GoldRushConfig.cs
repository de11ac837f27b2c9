/*
 * Names the settings of the bonus stage as string constants, while a row carries just the number
 * of one setting.
 */
namespace Ostrel.Statics;

/// <summary>The numbers of the bonus stage with its golden snakes and coin boxes.</summary>
public sealed class GoldRushConfig : Data
{
    public const string BONUS_SNAKE_COUNT = "BONUS_SNAKE_COUNT";
    public const string BONUS_SKIN_ID = "BONUS_SKIN_ID";
    public const string COIN_AMOUNT_MIN = "COIN_AMOUNT_MIN";
    public const string COIN_AMOUNT_MAX = "COIN_AMOUNT_MAX";
    public const string BOX_SPAWN_INTERVAL = "BOX_SPAWN_INTERVAL";
    public const string BOX_SPAWN_SCALE = "BOX_SPAWN_SCALE";
    public const string BOX_SPAWN_SCALE_MAX = "BOX_SPAWN_SCALE_MAX";
    public const string BOX_SPAWN_RADIUS_MIN = "BOX_SPAWN_RADIUS_MIN";
    public const string BOX_SPAWN_RADIUS_MAX = "BOX_SPAWN_RADIUS_MAX";
    public const string BOX_COIN_COUNT_MIN = "BOX_COIN_COUNT_MIN";
    public const string BOX_COIN_COUNT_MAX = "BOX_COIN_COUNT_MAX";
    public const string BOX_SPAWN_DIST = "BOX_SPAWN_DIST";
    public const string BOX_SPAWN_COUNT_MAX = "BOX_SPAWN_COUNT_MAX";

    /// <summary>
    /// A float for counts and ids as well, so whoever needs a whole number has to convert it. Whole
    /// numbers stay exact up to 16,777,216.
    /// </summary>
    public float value;
}
