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

    private readonly Dictionary<EFieldItemType, int> _current = [];
    private List<FieldGroundTile> _itemTiles = [];
    private Component? _owner;
    private Routine? _coSpawnFieldItem;

    public void Init(FieldSpawnContext context, float mapSizeMax, Component owner)
    {
        _owner = owner;
        _current.Clear();
        FieldItemSpawnData.InitLimitDatas(context.ItemSpawnGroup);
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
        _coSpawnFieldItem?.Stop();
        (_coSpawnFieldItem, _owner) = (null, null);
        foreach (var tile in _itemTiles) tile.Release();
        _itemTiles = [];
    }

    private IEnumerator Co_SpawnFieldItemInTiles(FieldSpawnContext context, FieldItemSpawnData row, PlayerSnake player)
    {
        var config = new ItemSpawnConfig(row, context.GetLeftTime(), UserDataManager.Stage.StageAttempt);
        while (!context.IsClosed())
        {
            if (context.IsPaused())
            {
                yield return null;
                continue;
            }

            foreach (var (type, limit) in config.LimitsAt(context.GetLeftTime()))
                if (Kinds.Contains(type)) Fill(context, player, type, limit, config.MaxTileScore);
            yield return Wait.Seconds(config.IntervalAt(context.GetLeftTime()));
        }
    }

    private void Fill(FieldSpawnContext context, PlayerSnake player, EFieldItemType type, int limit, int maxScore)
    {
        for (int missing = limit - _current.GetValueOrDefault(type); missing > 0; missing--)
        {
            var free = _itemTiles.FindAll(tile => tile.Score < maxScore);
            if (free.Count == 0) return;
            var place = free[Host.Current.Chance.Range(0, free.Count)];
            var position = place.GetRandomPos();
            if (context.IsEnablePos(position, true)) Place(type, place, position, player);
        }
    }

    private void Place(EFieldItemType type, FieldGroundTile tile, Vector3 position, PlayerSnake player)
    {
        if (FieldItemPool.Instance.Get(type) is not { } item) return;
        if (item is not IScaleAdaptItem adapted)
        {
            Printer.Error("SpawnItemsForTiles", $"{type}타입이 IScaleAdaptItem 인터페이스를 구현하지 않았습니다.");
            FieldItemPool.Instance.Return(item);
            return;
        }

        item.AddOnReturnEvent(() =>
        {
            tile.SubScore(item, 0);
            _current[type]--;
        });
        adapted.Init(position, () => player.BaseStat.Scale);
        _current[type] = _current.GetValueOrDefault(type) + 1;
        tile.AddScore(item);
    }
}
