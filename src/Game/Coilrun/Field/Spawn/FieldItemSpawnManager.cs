/*
 * Keeps the arena stocked with three kinds of pickup while the match is open. Init lays the grid
 * of tiles and keeps the owner that runs the routine, so it has to come before StartSpawn. Each
 * round the routine reads the limits for the current half and tries to fill every kind's shortfall
 * on random tiles that still have room. A placed item counts both in its kind's ItemSpawnData and
 * on its tile, until its return event takes it off both.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Snake;
using Coilrun.UserData;
using Engine;
using Engine.Motion;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>Lays out speed, shield and magnet, never more of them than the match allows.</summary>
public sealed class FieldItemSpawnManager : SingletonBase<FieldItemSpawnManager>
{
    private static readonly EFieldItemType[] Kinds = [EFieldItemType.Speed, EFieldItemType.Shield, EFieldItemType.Magnet];
    private static readonly LogClassPrinter Printer = new("FieldItemSpawnManager", "#08a4a7");

    private List<FieldGroundTile> _itemTiles = [];
    private Component? _owner;
    private Routine? _coSpawnFieldItem;

    public void Init(FieldSpawnContext context, float mapSizeMax, Component owner)
    {
        _owner = owner;
        FieldItemSpawnData.InitLimitDatas(context.ItemSpawnGroup);
        // Without a row for the group no tiles are laid, and StartSpawn, which looks up the same
        // row, starts no routine.
        if (FieldItemSpawnData.GetGridSpawnData(context.ItemSpawnGroup) is { } row)
            _itemTiles = FieldGroundTile.Lay(row.grid, mapSizeMax);
        else Printer.Error("Init", $"{context.ItemSpawnGroup}그룹의 데이터가 없습니다.");
    }

    public void StartSpawn(FieldSpawnContext context, PlayerSnake? player)
    {
        if (player is null) Printer.Error("StartSpawn", "Player is null in StartSpawnFieldItem");
        else if (FieldItemSpawnData.GetGridSpawnData(context.ItemSpawnGroup) is { } row)
            _coSpawnFieldItem = _owner?.StartRoutine(Co_SpawnFieldItemInTiles(context, row, player));
    }

    public void StartExpandField(Vector3? center, float scaleRatio, float duration, EEase easeType, Action? onComplete)
    {
        foreach (var tile in _itemTiles) tile.Rect.StartExpandField(center, scaleRatio, duration, easeType, onComplete);
    }

    public void ApplyExpandField(Vector3? center, float scaleRatio)
    {
        foreach (var tile in _itemTiles) tile.Rect.ApplyExpandField(center, scaleRatio);
    }

    public void Clear()
    {
        // The routine stops before the tiles go, so no round can lay an item on a released tile.
        _coSpawnFieldItem?.Stop();
        (_coSpawnFieldItem, _owner) = (null, null);
        // Items still out hold their tile in their return event; once released, the tile ignores
        // that late SubScore.
        foreach (var tile in _itemTiles) tile.Release();
        _itemTiles = [];
    }

    private IEnumerator Co_SpawnFieldItemInTiles(FieldSpawnContext context, FieldItemSpawnData row, PlayerSnake player)
    {
        // The left time at this moment fixes the split between the halves: 180 seconds left and a
        // ratio of 0.5 put it at 90.
        var config = new ItemSpawnConfig(row, context.GetLeftTime(), UserDataManager.Stage.StageAttempt);
        // Made outside the loop, so the counts of what lies out carry over from round to round.
        var spawnDatas = Array.ConvertAll(Kinds, static type => new ItemSpawnData(type));
        while (!context.IsClosed())
        {
            if (context.IsPaused())
            {
                // Looks again each frame, so a round follows as soon as the pause ends.
                yield return null;
                continue;
            }

            var limits = config.GetLimitDatasForCurrentState(context.GetLeftTime());
            foreach (var data in spawnDatas)
            {
                // A kind missing from the limits keeps its last limit, which is 0 at first, so
                // none of it is laid.
                data.Limit = limits.GetValueOrDefault(data.Type, data.Limit);
                SpawnItemsForTiles(context, data, player, config.MaxTileScore);
            }

            yield return Wait.Seconds(config.IntervalAt(context.GetLeftTime()));
        }
    }

    private void SpawnItemsForTiles(FieldSpawnContext context, ItemSpawnData data, PlayerSnake player, int maxScore)
    {
        // With a limit of 5 and 3 lying out this is 2. If the limit later drops to 2, it is 0 and
        // the extra one stays.
        int count = data.RemainingCount;
        if (count == 0) return;
        Printer.Log(
            "SpawnItemsForTiles",
            $"itemType : {data.Type}, itemLimit : {data.Limit}, currItemLimit : {data.Current}, spawnCount : {count}");
        // A refused position uses up its turn too, which bounds the loop; the next round makes up
        // the shortfall.
        for (; count > 0; count--)
        {
            // Gathered anew on each turn, because the item just placed may have filled its tile.
            var free = _itemTiles.FindAll(tile => tile.Score < maxScore);
            if (free.Count == 0) return;
            var place = free[Host.Current.Chance.Range(0, free.Count)];
            var position = place.GetRandomPos();
            if (context.IsEnablePos(position, true)) Place(data, place, position, player);
        }
    }

    private static void Place(ItemSpawnData data, FieldGroundTile tile, Vector3 position, PlayerSnake player)
    {
        if (FieldItemPool.Instance.Get(data.Type) is not { } item) return;
        if (item is not IScaleAdaptItem adapted)
        {
            Printer.Error("SpawnItemsForTiles", $"{data.Type}타입이 IScaleAdaptItem 인터페이스를 구현하지 않았습니다.");
            // The item goes back before the return event is attached, so neither count changes.
            FieldItemPool.Instance.Return(item);
            return;
        }

        item.AddOnReturnEvent(() =>
        {
            tile.SubScore(item, 0);
            data.Current--;
        });
        // The scale is passed as a function, so each call reads the player's size at that time.
        adapted.Init(position, () => player.BaseStat.Scale);
        data.Current++;
        tile.AddScore(item);
    }
}
