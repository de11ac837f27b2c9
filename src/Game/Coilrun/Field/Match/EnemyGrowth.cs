/*
 * Raises rivals in two ways. Before the match OnReadyGameGrowEnemy lifts a random share of them at
 * once, by a part of the player's level. Later GrowFarthest picks living rivals far from the
 * player and starts a routine on each, which adds levels with bodies in bursts.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Snake;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>Levels that rivals get without eating, so that a strong player meets somebody as strong.</summary>
public static class EnemyGrowth
{
    private const int LeastGrowthStep = 5;
    private const int MostGrowthStep = 50;

    private static readonly Vector2 GrowthPause = new(0.05f, 0.5f); // seconds

    /// <summary>Some of them have grown before the match begins.</summary>
    public static void OnReadyGameGrowEnemy(FieldSnakes snakes, StageData stage)
    {
        var chance = Host.Current.Chance;
        var order = snakes.Enemies.ToList();
        order.Shuffle();
        int level = snakes.Player.BaseStat.Level;
        // Rounded up, so any share above zero grows at least one: 0.3 of 7 rivals is 2.1, so 3.
        foreach (var enemy in order.Take((int)MathF.Ceiling(stage.start_grow_count_ratio * order.Count)))
        {
            int levels = (int)chance.Range(stage.start_level_ratio_min * level, stage.start_level_ratio_max * level);
            // Counts down to 0 so that only the last level refreshes what skipUpdateTmp holds
            // back.
            for (int left = levels - 1; left >= 0; left--)
                enemy.LevelUpWithOutAddBody(skipBounceForce: true, skipUpdateTmp: left > 0, isPlayingInGame: true);
        }
    }

    /// <summary>The farthest ones grow, so that nobody swells before the player's eyes.</summary>
    public static void GrowFarthest(FieldSnakes snakes, FieldConfig.GrowConfig grow)
    {
        var player = snakes.Player;
        var farthest = snakes.Enemies.Where(enemy => !enemy.IsDead)
            .OrderByDescending(enemy => Vector3.DistanceSquared(enemy.HeadPosition, player.HeadPosition))
            .Take(grow.Count);
        foreach (var enemy in farthest)
        {
            int behind = player.BaseStat.Level - enemy.BaseStat.Level;
            // Catches up and adds a draw, up to the limit: 12 behind and a draw of 3 give 15, or
            // 10 if LevelLimit is 10. A rival ahead of the player gets nothing.
            int count = Math.Min(behind + Host.Current.Chance.Range(grow.LevelMin, grow.LevelMax), grow.LevelLimit);
            if (behind >= 0 && count > 0) enemy.StartRoutine(Co_GrowEnemy(enemy, count));
        }
    }

    private static IEnumerator Co_GrowEnemy(EnemySnake enemy, int levelUpCount)
    {
        while (!enemy.IsDead && levelUpCount > 0)
        {
            levelUpCount--;
            // The divisor is drawn anew for each level and is at least 5. At 0 left the remainder
            // is 0, so the last level is always shown; levels between shown ones pass without a
            // pause.
            bool isSeen = levelUpCount % enemy.Host.Chance.Range(LeastGrowthStep, MostGrowthStep) == 0;
            enemy.TryAddBody(
                levelUp: true, skipBounceSoft: true, skipBounceForce: !isSeen, skipUpdateTmp: !isSeen && levelUpCount > 0);
            if (isSeen) yield return Wait.Seconds(GrowthPause.Draw());
        }
    }
}
