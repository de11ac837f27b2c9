/*
 * Keeps a running match going frame by frame and reacts to what the snakes do. Co_UpdateTime moves
 * the clock and waits for Co_TimeOver when it runs out, while the other jobs mostly go through
 * Co_Repeat, which counts only unpaused time. The loops end once _isClosed is set. Kills, deaths
 * and eaten items come in as callbacks and are passed on to the UI, the respawn queue, the global
 * events and the restaurant score. The methods write to _uiManager without a null check, so
 * ReadyGame must have made it.
 */
using System.Collections;
using System.Numerics;
using Coilrun.FreeSkinTrial;
using Coilrun.GlobalEvent;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.Snake;
using Coilrun.UserData;
using Engine;
using Ostrel.BuildTools;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>What runs during a match, and what the snakes tell it.</summary>
public sealed partial class FieldManager
{
    /// <summary>
    /// Each call starts a fresh set of loops, so a second call without StopRoutines in between
    /// would run them twice.
    /// </summary>
    private void StartMatchRoutines()
    {
        StartRoutine(Co_UpdateTime());
        StartRoutine(Co_RespawnEnemy());
        StartRoutine(Co_RefreshRanking());
        StartRoutine(Co_CheckOutside());
        StartRoutine(Co_GrowEnemy());
        StartRoutine(Co_ShowThreats());
        StartRoutine(Co_ArrangePlates());
    }

    private void RefreshRanking()
    {
        // Sorts first, so that the UI and the crown get the new order. The crown goes to the first
        // in the list, and an empty list leaves it where it is.
        _ranking.Refresh();
        _uiManager.UpdateRanking(PlayerRank, _ranking.Sorted);
        if (_ranking.Sorted.Count > 0) _ranking.Sorted[0].SetCrown(Crown);
    }

    private void ShowThreats()
    {
        foreach (var enemy in _snakes.Enemies) enemy.ShowThreat(Player.BaseStat.Level);
    }

    private IEnumerator Co_UpdateTime()
    {
        // Lets one frame go by, so the frame in which the match starts doesn't count as play time.
        yield return null;
        while (!_isClosed)
        {
            float seconds = Host.Clock.DeltaTime;
            // Told of paused frames as well, with the pause as a flag; the match clock below
            // stands still in a pause and while the player is dead.
            UserDataManager.Playtime.OnRefreshTime(seconds, IsPaused);
            if (!IsPaused && !Player.IsDead)
            {
                _clock.Advance(seconds);
                _uiManager.UpdateLeftTime(_clock.LeftTime);
            }

            if (_clock.IsOver)
            {
                // The time may have been extended while this waited. If the clock is no longer
                // over the loop goes on, otherwise it ends for good.
                yield return Co_TimeOver();
                if (_clock.IsOver) yield break;
            }

            yield return null;
        }
    }

    /// <summary>
    /// The interval 0 makes this run in each unpaused frame. That matters, as it passes on the time
    /// of a single frame; a longer interval would lose the frames between.
    /// </summary>
    private IEnumerator Co_RespawnEnemy() => Co_Repeat(0, () => _respawn.Advance(Host.Clock.DeltaTime));

    private IEnumerator Co_RefreshRanking() => Co_Repeat(_fieldConfig.Grow.Interval, RefreshRanking);

    private IEnumerator Co_CheckOutside() => Co_Repeat(_fieldConfig.ENEMY_CHECK_DELAY, CheckOutside);

    private IEnumerator Co_GrowEnemy() =>
        Co_Repeat(_fieldConfig.Grow.Interval, () => EnemyGrowth.GrowFarthest(_snakes, _fieldConfig.Grow));

    // At once, also in a pause: a colour that lags behind the levels says the opposite when it matters.
    private IEnumerator Co_ShowThreats()
    {
        // Doesn't use Co_Repeat, which would skip the paused frames.
        while (!_isClosed)
        {
            ShowThreats();
            yield return null;
        }
    }

    private IEnumerator Co_ArrangePlates()
    {
        // Made once, when the routine is started, and then shared by all refreshes.
        var plates = new NamePlateOrder(Player, _snakes.Enemies);
        return Co_Repeat(0.1f, () => plates.Refresh(Progress));
    }

    // Seconds of play, as for the rivals that come back: they pass with the match's own clock and stand still with it.
    private IEnumerator Co_Repeat(float seconds, Action action)
    {
        double waited = 0;
        while (!_isClosed)
        {
            // The wait stands at the top so that the continue statements below still reach it. At
            // the end of the loop it would be skipped in a pause, and the game would hang.
            yield return null;
            if (IsPaused) continue;
            waited += Host.Clock.DeltaTime;
            if (waited < seconds) continue;
            // Starts again from 0 and drops the excess. With 0.1 seconds and frames of 0.04 the
            // sum goes 0.04, 0.08, 0.12, so the action runs each third frame.
            waited = 0;
            action();
        }
    }

    private void CheckOutside()
    {
        // A rival outside dies, but the player is only set back to the middle, facing as at the
        // start. Rivals already dead are passed over, so they don't die again.
        foreach (var enemy in _snakes.Enemies)
            if (!enemy.IsDead && !IsInsideField(enemy.HeadPosition, false)) enemy.Die(ESnakeType.Unknown, "Outside");
        if (!IsInsideField(Player.HeadPosition, false)) Player.ArrangeParts(Vector3.Zero, Vector3.UnitZ);
    }

    private void OnKillEnemy(int count)
    {
        _uiManager.UpdateKillCount(count);
        GlobalEventManager.AddValue(EGlobalEventType.Kill_Enemy, 1);
        AddRestaurantScore(ERestaurantEventScoreType.SnakeHead);
    }

    private void OnDieEnemy(EnemySnake enemy, string killerName)
    {
        LastKillerName = killerName;
        _respawn.Add(enemy);
    }

    private void OnGetFieldItem(EFieldItemType itemType)
    {
        // Null marks an item that no global event counts; it goes to OnGetEventItem instead.
        EGlobalEventType? counted = itemType switch
        {
            EFieldItemType.Speed or EFieldItemType.Shield or EFieldItemType.Magnet => EGlobalEventType.Eat_Item,
            EFieldItemType.Feed or EFieldItemType.Feed_Physics or EFieldItemType.Flesh => EGlobalEventType.Eat_Feed,
            EFieldItemType.Coin => EGlobalEventType.Eat_Coin,
            _ => null,
        };
        if (counted is { } type) GlobalEventManager.AddValue(type, 1);
        else OnGetEventItem(itemType);
        // Flesh must be asked for first: it also counts as Eat_Feed and would otherwise score as
        // plain feed.
        if (itemType == EFieldItemType.Flesh) AddRestaurantScore(ERestaurantEventScoreType.SnakeBody);
        else if (counted == EGlobalEventType.Eat_Feed) AddRestaurantScore(ERestaurantEventScoreType.Feed);
    }

    // The duel isn't a meal.
    private void AddRestaurantScore(ERestaurantEventScoreType scoreType)
    {
        // Once the boss has been fought no more score is added, while the global events still
        // count.
        if (!_bossFighted) RestaurantEventManager.Instance.AddPlayerScore(scoreType, Player.BaseInfo.HeadTF, Player.BaseStat.Scale);
    }

    private void TryStartFreeSkinItemSpawn()
    {
        var trials = FreeSkinTrialManager.Instance;
        trials.SetLocalAttemptCountUp();
        // In a development build an active trial item is enough and CheckTrial isn't asked.
        // Otherwise CheckTrial alone decides.
        if (!(BuildSetting.IS_DEV && trials.IsActiveFreeSkinItem) && !trials.CheckTrial()) return;
        Printer.Log("TryStartFreeSkinItemSpawn", "이번 판에 스킨체험 아이템이 등장합니다.");
        Spawner.StartSpawnFreeSkinItem(Player);
    }

    private void OnGetEventItem(EFieldItemType itemType)
    {
        switch (itemType)
        {
            case EFieldItemType.FreeSkinTrial:
                Spawner.StopSpawnTrialSkin();
                _skinTrial.Begin();
                break;
            case EFieldItemType.ChristmasBauble:
                _uiManager.UpdateEventItemCount(Player.HeadPosition, Player.EventItemCount);
                // With a limit of 10 the ninth bauble returns below and the tenth stops the
                // spawning. Without a config row the limit is 0, so the first one does.
                float most = DataBase.Get<ChristmasEventConfig>(ChristmasEventConfig.ITEM_REMOVE_GET_COUNT)?.value ?? 0;
                if (Player.EventItemCount < most) return;
                Spawner.StopSpawnEventItem();
                break;
            default:
                return;
        }

        // One is enough, or all that he can carry: the others go.
        FieldItemPool.Instance.ReturnAll(itemType);
    }
}
