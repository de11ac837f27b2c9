/*
 * Counts events of the matches in memory and writes them when a match ends. The Counters table
 * drives it all: it fills the dictionary, names the values in the file and tells AchievementModel
 * through Counted what to check after a match. AddCount only raises a number; OnGameOver saves,
 * and AchievementModel calls it before it checks the steps.
 */
using Ostrel.Core;
using Ostrel.Statics;

namespace Coilrun.UserData;

/// <summary>What the player did in all matches together.</summary>
public sealed class InGameStatisticsModel() : BaseModel("model_ingame_statistics")
{
    /// <summary>
    /// Each event may stand here only once, as a second entry would make ToDictionary throw.
    /// </summary>
    private static readonly (string Key, EAchievementEvent Event)[] Counters =
    [
        ("kill_enemy", EAchievementEvent.KillEnemy),
        ("collect_feed", EAchievementEvent.CollectFeed),
        ("die", EAchievementEvent.Die),
        ("use_field_item_magnet", EAchievementEvent.UseFieldItemMagnet),
        ("use_field_item_speed", EAchievementEvent.UseFieldItemSpeed),
        ("use_equipped_item_level", EAchievementEvent.UseEquippedItemLevel),
        ("use_equipped_item_speed", EAchievementEvent.UseEquippedItemSpeed),
        ("use_equipped_item_magnet", EAchievementEvent.UseEquippedItemMagnet),
        ("use_rv_item_level", EAchievementEvent.UseRVItemLevel),
        ("use_rv_item_speed", EAchievementEvent.UseRVItemSpeed),
        ("use_rv_item_magnet", EAchievementEvent.UseRVItemMagnet),
        ("use_boost_chance_fire", EAchievementEvent.UseBoostChanceFire),
        ("use_boost_chance_ice", EAchievementEvent.UseBoostChanceIce),
    ];

    /// <summary>
    /// Filled with zeros from the start, because Exchange reads each entry by index and AddCount
    /// ignores events that have none.
    /// </summary>
    private readonly Dictionary<EAchievementEvent, int> _counts =
        Counters.ToDictionary(static counter => counter.Event, static _ => 0);

    public static IEnumerable<EAchievementEvent> Counted => Counters.Select(static counter => counter.Event);

    /// <summary>Events that this model doesn't count change nothing.</summary>
    public void AddCount(EAchievementEvent eventType)
    {
        if (_counts.TryGetValue(eventType, out int count)) _counts[eventType] = count + 1;
    }

    public int GetCount(EAchievementEvent eventType) => _counts.GetValueOrDefault(eventType);

    public void OnGameOver() => TrySaveData();

    protected override void Exchange(SaveText text)
    {
        // The present count is passed along as the value to save, or to fall back on when loading.
        foreach (var (key, counted) in Counters) _counts[counted] = text.Value(key, _counts[counted]);
    }

    protected override void CreateDefaultData()
    {
        foreach (var (_, counted) in Counters) _counts[counted] = 0;
    }

    protected override void MigrateData(PlayerData playerData)
    {
    }
}
