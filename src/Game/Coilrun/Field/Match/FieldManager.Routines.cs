using System.Collections;
using System.Numerics;
using Coilrun.GlobalEvent;
using Coilrun.Snake;
using Coilrun.UserData;
using Engine;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>What runs during a match, and what the snakes tell it.</summary>
public sealed partial class FieldManager
{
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
            if (!IsPaused && !Player.IsDead)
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
                Player.BaseStat.Level, _stageData.respawn_level_ratio_min, _stageData.respawn_level_ratio_max, Host.Chance);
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
        var head = Player.HeadPosition;
        // A large player wants them farther away than the arena reaches: then they come where it is farthest.
        var ring = Player.VisibleDistRange;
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
        foreach (var enemy in _snakes.Enemies)
        {
            float room = Room * enemy.BaseStat.Scale.X;
            if (!enemy.IsDead && Vector3.DistanceSquared(enemy.HeadPosition, place) < room * room) return false;
        }

        return true;
    }

    private IEnumerator Co_RefreshRanking() => Co_Repeat(_fieldConfig.Grow.Interval, RefreshRanking);

    private IEnumerator Co_CheckOutside() => Co_Repeat(_fieldConfig.ENEMY_CHECK_DELAY, CheckOutside);

    private IEnumerator Co_GrowEnemy() => Co_Repeat(_fieldConfig.Grow.Interval, () => EnemyGrowth.GrowFarthest(_snakes, _fieldConfig.Grow));

    private IEnumerator Co_ShowThreats() => Co_Repeat(0.25f, () =>
    {
        foreach (var enemy in _snakes.Enemies) enemy.ShowThreat(Player.BaseStat.Level);
    });

    private IEnumerator Co_ArrangePlates()
    {
        var plates = new NamePlateOrder(Player, _snakes.Enemies);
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
        foreach (var enemy in _snakes.Enemies)
            if (!enemy.IsDead && !IsInsideField(enemy.HeadPosition, false)) enemy.Die(ESnakeType.Unknown, "Outside");
        if (!IsInsideField(Player.HeadPosition, false)) Player.ArrangeParts(Vector3.Zero, Vector3.UnitZ);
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
