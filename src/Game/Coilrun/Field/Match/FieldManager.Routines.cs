using System.Collections;
using System.Numerics;
using Coilrun.GlobalEvent;
using Coilrun.Snake;
using Coilrun.UserData;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>What runs during a match, and what the snakes tell it.</summary>
public sealed partial class FieldManager
{
    private const int LeastGrowthStep = 5;
    private const int MostGrowthStep = 50;

    private static readonly Vector2 GrowthPause = new(0.05f, 0.5f); // seconds

    private void RefreshRanking()
    {
        _ranking.Refresh();
        _uiManager?.UpdateRanking(PlayerRank, _ranking.Sorted);
        if (_ranking.Sorted.Count > 0) _ranking.Sorted[0].SetCrown(Crown);
    }

    private IEnumerator Co_UpdateTime()
    {
        yield return null;
        while (!_isClosed)
        {
            float seconds = Host.Clock.DeltaTime;
            UserDataManager.Playtime.OnRefreshTime(seconds, IsPaused);
            if (!IsPaused && !_player.IsDead)
            {
                _clock.Advance(seconds);
                _uiManager?.UpdateLeftTime(_clock.LeftTime);
            }

            if (_clock.IsOver)
            {
                yield return Co_TimeOver();
                if (_clock.IsOver) yield break;
            }

            yield return null;
        }
    }

    private IEnumerator Co_RespawnEnemy()
    {
        double waited = 0;
        while (!_isClosed)
        {
            yield return null;
            if (IsPaused) continue;
            waited += Host.Clock.DeltaTime;
            if (_deadEnemyPool.Count == 0) continue;
            float progress = RespawnRules.Progress(_fieldConfig.IsDynamic, _clock.PlayTime, _clock.LeftTime);
            if (progress > _fieldConfig.NO_RESPAWN_TIME_RATE) continue;
            float delay = RespawnRules.Delay(_fieldConfig.RespawnIntervalRange, RespawnDelayCurve, progress);
            if (waited < delay || FindRespawnPlace() is not { } place) continue;
            waited = 0;
            int level = RespawnRules.Level(
                _player.BaseStat.Level, _stageData.respawn_level_ratio_min, _stageData.respawn_level_ratio_max, Host.Chance);
            _deadEnemyPool.Pop().Revive(place, level, TakeName());
        }
    }

    // Most tries miss. A long frame has more of them, so that as many rivals come back on a slow computer.
    private Vector3? FindRespawnPlace()
    {
        const float TriesPerSecond = 300;
        for (int tries = Math.Max(1, (int)MathF.Round(Host.Clock.DeltaTime * TriesPerSecond)); tries > 0; tries--)
            if (TryRespawnPlace() is { } place) return place;
        return null;
    }

    // They come back along the walls and out of the player's sight.
    private Vector3? TryRespawnPlace()
    {
        var head = _player.HeadPosition;
        // A large player wants them farther away than the arena reaches: then they come where it is farthest.
        var ring = _player.VisibleDistRange;
        ring *= Math.Min(1, DynamicWall.GetFarthestDistance(head) / ring.Y);
        var (sin, cos) = MathF.SinCos(Host.Chance.Range(0, MathF.Tau));
        float distance = Host.Chance.Range(ring.X, ring.Y);
        var place = new Vector3(head.X + (cos * distance), 0, head.Z + (sin * distance));
        bool isAlongWall = IsInsideFieldMaxOffset(place, false) && !IsInsideFieldMinOffset(place, false);
        return isAlongWall && !IsOverlapObstacle(place) && HasRoom(place) ? place : null;
    }

    // Whoever came back beside a stronger one was eaten within a second: that was every third.
    private bool HasRoom(Vector3 place)
    {
        const float Room = 3; // sizes of the other one
        foreach (var enemy in _enemies)
        {
            float room = Room * enemy.BaseStat.Scale.X;
            if (!enemy.IsDead && Vector3.DistanceSquared(enemy.HeadPosition, place) < room * room) return false;
        }

        return true;
    }

    private IEnumerator Co_RefreshRanking() => Co_Repeat(_fieldConfig.Grow.Interval, RefreshRanking);

    private IEnumerator Co_CheckOutside() => Co_Repeat(_fieldConfig.ENEMY_CHECK_DELAY, CheckOutside);

    private IEnumerator Co_GrowEnemy() => Co_Repeat(_fieldConfig.Grow.Interval, GrowEnemies);

    private IEnumerator Co_ShowThreats() => Co_Repeat(0.25f, () =>
    {
        foreach (var enemy in _enemies) enemy.ShowThreat(_player.BaseStat.Level);
    });

    private IEnumerator Co_ArrangePlates()
    {
        var plates = new NamePlateOrder(_player, _enemies);
        return Co_Repeat(0.1f, () => plates.Refresh(Progress));
    }

    // Seconds of play, as for the rivals that come back: they pass with the match's own clock and stand still with it.
    private IEnumerator Co_Repeat(float seconds, Action action)
    {
        double waited = 0;
        while (!_isClosed)
        {
            yield return null;
            if (IsPaused) continue;
            waited += Host.Clock.DeltaTime;
            if (waited < seconds) continue;
            waited = 0;
            action();
        }
    }

    private void CheckOutside()
    {
        foreach (var enemy in _enemies)
            if (!enemy.IsDead && !IsInsideField(enemy.HeadPosition, false)) enemy.Die(ESnakeType.Unknown, "Outside");
        if (!IsInsideField(_player.HeadPosition, false)) _player.ArrangeParts(Vector3.Zero, Vector3.UnitZ);
    }

    // The farthest ones grow, so that nobody swells before the player's eyes.
    private void GrowEnemies()
    {
        var grow = _fieldConfig.Grow;
        int playerLevel = _player.BaseStat.Level;
        var farthest = _enemies.Where(enemy => !enemy.IsDead)
            .OrderByDescending(enemy => Vector3.DistanceSquared(enemy.HeadPosition, _player.HeadPosition))
            .Take(grow.Count);
        foreach (var enemy in farthest)
        {
            int behind = playerLevel - enemy.BaseStat.Level;
            int count = Math.Min(behind + Host.Chance.Range(grow.LevelMin, grow.LevelMax), grow.LevelLimit);
            if (behind >= 0 && count > 0) enemy.StartRoutine(Co_GrowEnemy(enemy, count));
        }
    }

    private IEnumerator Co_GrowEnemy(EnemySnake enemy, int levelUpCount)
    {
        while (!enemy.IsDead && levelUpCount > 0)
        {
            levelUpCount--;
            bool isSeen = levelUpCount % Host.Chance.Range(LeastGrowthStep, MostGrowthStep) == 0;
            enemy.TryAddBody(
                levelUp: true, skipBounceSoft: true, skipBounceForce: !isSeen, skipUpdateTmp: !isSeen && levelUpCount > 0);
            if (isSeen) yield return Wait.Seconds(GrowthPause.Draw());
        }
    }

    private void OnKillEnemy(int count)
    {
        _uiManager?.UpdateKillCount(count);
        GlobalEventManager.AddValue(EGlobalEventType.Kill_Enemy, 1);
        AddRestaurantScore(ERestaurantEventScoreType.SnakeHead);
    }

    private void OnDieEnemy(EnemySnake enemy, string killerName)
    {
        LastKillerName = killerName;
        if (_deadEnemyPool.Contains(enemy)) return;
        _deadEnemyPool.Push(enemy);
        _namePool.Enqueue(enemy.BaseInfo.Name);
    }

    private void OnGetFieldItem(EFieldItemType itemType)
    {
        EGlobalEventType? counted = itemType switch
        {
            EFieldItemType.Speed or EFieldItemType.Shield or EFieldItemType.Magnet => EGlobalEventType.Eat_Item,
            EFieldItemType.Feed or EFieldItemType.Feed_Physics or EFieldItemType.Flesh => EGlobalEventType.Eat_Feed,
            EFieldItemType.Coin => EGlobalEventType.Eat_Coin,
            _ => null,
        };
        if (counted is { } type) GlobalEventManager.AddValue(type, 1);
        else OnGetEventItem(itemType);
        if (itemType == EFieldItemType.Flesh) AddRestaurantScore(ERestaurantEventScoreType.SnakeBody);
        else if (counted == EGlobalEventType.Eat_Feed) AddRestaurantScore(ERestaurantEventScoreType.Feed);
    }
}
