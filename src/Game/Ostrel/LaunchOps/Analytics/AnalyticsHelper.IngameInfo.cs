/*
 * Holds what the running match says about itself and turns it into event fields. An event passes
 * DescribeMatch a selector such as DescribeModes or DescribeLevels, which picks the fields it
 * needs from the current match.
 */
using Engine;

namespace Ostrel.LaunchOps.Analytics;

public static partial class AnalyticsHelper
{
    // Of what a match says about itself, each event takes what it needs.
    private static (string Key, EventValue Value)[] DescribeMatch(
        string caller, Func<IngameInfo, (string Key, EventValue Value)[]> describe)
    {
        // The selector runs only when there is a match, so it need not check for null. The empty
        // array lets callers spread the result without a check of their own.
        if (Current.Match is { } match) return describe(match);
        Host.Current.Log.Error($"[AnalyticsHelper] ingameInfo is null ({caller})");
        return [];
    }

    private static (string Key, EventValue Value)[] DescribeModes(IngameInfo match) =>
        [("isGoldRushOn", match.IsGoldRushOn), ("isDevOvEzaEventOn", match.IsDevOvEzaEventOn)];

    private static (string Key, EventValue Value)[] DescribeLevels(IngameInfo match) =>
        [("SnakeLevel", match.GetSnakeLevel()), ("BossLevel", match.GetBossLevel())];

    /// <summary>The match that runs.</summary>
    public sealed class IngameInfo
    {
        public bool IsEquipItemLevel { get; init; }

        public bool IsEquipItemSpeed { get; init; }

        public bool IsEquipItemMagnet { get; init; }

        public bool IsGoldRushOn { get; init; }

        /// <summary>The restaurant event takes part in it.</summary>
        public bool IsDevOvEzaEventOn { get; init; }

        /// <summary>
        /// A function, not a number, because the level changes during play: it is read when an
        /// event is described, while the flags above keep their initial values.
        /// </summary>
        public required Func<int> GetSnakeLevel { get; init; }

        public required Func<int> GetBossLevel { get; init; }

        /// <summary>In whole seconds.</summary>
        public required Func<int> GetRemainTime { get; init; }
    }
}
