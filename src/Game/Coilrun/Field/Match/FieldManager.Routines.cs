/*
 * Holds the timed work of a match and its answers to kills, deaths and eaten items. Each Co_
 * method but the clock's hands an action and an interval to Co_Repeat, which runs it on unpaused
 * time until _isClosed is set. Co_UpdateTime has its own loop, because it must also see paused
 * frames and wait for Co_TimeOver. The ranking, clock and kill count reach the player through
 * _uiManager and are left out while that is null.
 */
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
        // The crown follows the first of the new order, so the refresh has to come before it.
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
            // Time stands still for a dead player too, so he loses none of it while he waits.
            if (!IsPaused && !Player.IsDead)
            {
                _clock.Advance(seconds);
                _uiManager?.UpdateLeftTime(_clock.LeftTime);
            }

            if (_clock.IsOver)
            {
                yield return Co_TimeOver();
                // Still over after the wait means that no time was added, and the countdown ends;
                // otherwise it carries on with the new time.
                if (_clock.IsOver) yield break;
            }

            yield return null;
        }
    }

    private IEnumerator Co_RespawnEnemy() => Co_Repeat(0, () => _respawn.Advance(Host.Clock.DeltaTime));

    private IEnumerator Co_RefreshRanking() => Co_Repeat(_fieldConfig.Grow.Interval, RefreshRanking);

    private IEnumerator Co_CheckOutside() => Co_Repeat(_fieldConfig.ENEMY_CHECK_DELAY, CheckOutside);

    private IEnumerator Co_GrowEnemy() => Co_Repeat(_fieldConfig.Grow.Interval, () => EnemyGrowth.GrowFarthest(_snakes, _fieldConfig.Grow));

    /// <summary>
    /// Compares four times a second at most, so a colour may lag behind a new level by up to a
    /// quarter of a second, and longer in a pause.
    /// </summary>
    private IEnumerator Co_ShowThreats() => Co_Repeat(0.25f, () =>
    {
        foreach (var enemy in _snakes.Enemies) enemy.ShowThreat(Player.BaseStat.Level);
    });

    private IEnumerator Co_ArrangePlates()
    {
        var plates = new NamePlateOrder(Player, _snakes.Enemies);
        // Returns the loop of Co_Repeat itself, so the order object is made at the call and not in
        // the first frame.
        return Co_Repeat(0.1f, () => plates.Refresh(Progress));
    }

    // Seconds of play, as for the rivals that come back: they pass with the match's own clock and stand still with it.
    private IEnumerator Co_Repeat(float seconds, Action action)
    {
        double waited = 0;
        while (!_isClosed)
        {
            yield return null;
            // A paused frame adds nothing to the wait, so an interval half done before a pause is
            // finished after it.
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
        // The UI shows the count it is given, while the global event grows by 1 per call.
        _uiManager?.UpdateKillCount(count);
        GlobalEventManager.AddValue(EGlobalEventType.Kill_Enemy, 1);
        AddRestaurantScore(ERestaurantEventScoreType.SnakeHead);
    }

    private void OnDieEnemy(EnemySnake enemy, string killerName)
    {
        LastKillerName = killerName;
        // Queues the rival; Co_RespawnEnemy moves that queue on.
        _respawn.Add(enemy);
    }

    private void OnGetFieldItem(EFieldItemType itemType)
    {
        // Shield, for example, adds 1 to Eat_Item and no restaurant score, while Flesh adds 1 to
        // Eat_Feed and scores as SnakeBody.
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
