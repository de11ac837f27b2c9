/*
 * Pairs one float per row with the key names of the winter event's settings.
 */
namespace Ostrel.Statics;

/// <summary>The numbers of the winter event.</summary>
public sealed class ChristmasEventConfig : Data
{
    /// <summary>
    /// The text has to match the table's key exactly, including its capitals.
    /// </summary>
    public const string ITEM_SPAWN_DISTANCE = "ITEM_SPAWN_DISTANCE";
    public const string ITEM_SPAWN_INTERVAL = "ITEM_SPAWN_INTERVAL";
    public const string ITEM_SPAWN_MAX_COUNT = "ITEM_SPAWN_MAX_COUNT";
    public const string ITEM_SPAWN_MIN_DISTANCE = "ITEM_SPAWN_MIN_DISTANCE";
    public const string ITEM_REMOVE_GET_COUNT = "ITEM_REMOVE_GET_COUNT";
    public const string RV_CURRENCY_AMOUNT = "RV_CURRENCY_AMOUNT";
    public const string PASS_COLLECT_MULT = "PASS_COLLECT_MULT";
    public const string PASS_CURRENCY_COUNT = "PASS_CURRENCY_COUNT";
    public const string PASS_ITEM_EFFECT_RATE = "PASS_ITEM_EFFECT_RATE";

    /// <summary>
    /// Counts and amounts are floats here too, so whole numbers need converting.
    /// </summary>
    public float value;
}
