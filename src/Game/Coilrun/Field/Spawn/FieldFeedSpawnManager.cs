using System.Collections;
using System.Numerics;
using Coilrun.Feed;
using Coilrun.FeedShop;
using Coilrun.Snake;
using Engine;
using Engine.Motion;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>Keeps the arena full of feed: every tile at the start, then always the emptiest one.</summary>
public sealed class FieldFeedSpawnManager : SingletonBase<FieldFeedSpawnManager>
{
    private const int FEED_GRID = 10;
    private const int TilesInView = 4;
    private const int TilesPerFrame = 2;
    private const float LOSE_SCORE_DELAY = 2; // seconds

    private static readonly LogClassPrinter Printer = new("FieldFeedSpawnManager", "#08a4a7");

    private readonly HashSet<FieldGroundTile> _refusingTiles = [];
    private List<FieldGroundTile> _feedTiles = [];
    private List<FieldFeedSpawnData> _gridSpawnDatas = [];
    private IReadOnlyList<Vector2> _feedScaleRateRangeList = [];
    private Vector2 _feedScaleRateRangeForDynamic;
    private float _feedSpawnInterval;
    private Component? _owner;
    private Routine? _coSpawnFeed;

    private static bool IsAdapted => RemoteConfig.FEED_SCALE_ADAPT.RemoteConfigAsInt() == 1;

    /// <param name="owner">Carries the routine.</param>
    /// <param name="scaleRanges">Sizes of feed, one for each form of the player.</param>
    /// <param name="dynamicRange">Sizes as shares of the player's, for all further forms.</param>
    public void Init(
        FieldSpawnContext context, float mapSizeMax, float feedSpawnInterval,
        Component owner, IReadOnlyList<Vector2> scaleRanges, Vector2 dynamicRange)
    {
        (_owner, _feedSpawnInterval, _feedScaleRateRangeList, _feedScaleRateRangeForDynamic) =
            (owner, feedSpawnInterval, scaleRanges, dynamicRange);
        _feedTiles = FieldGroundTile.Lay(FEED_GRID, mapSizeMax);
        _gridSpawnDatas = FieldFeedSpawnData.GetData(context.FeedSpawnGroup) ?? [];
    }

    public void StartSpawn(FieldSpawnContext context, PlayerSnake player)
    {
        var look = FeedManager.Instance.GetFeedItem(FeedShopManager.Instance.EquipFeedID);
        if (FieldFeedSpawnData.GetDefaultData(context.FeedSpawnGroup) is not { } first || _gridSpawnDatas.Count == 0)
        {
            Printer.Error("StartSpawnFeed", $"{context.FeedSpawnGroup} FieldFeedSpawnData 그룹에는 디폴트값이 업습니다.");
            return;
        }

        if (look is null)
        {
            Printer.Error("StartSpawnFeed", $"feed look {FeedShopManager.Instance.EquipFeedID} has no template");
            return;
        }

        _coSpawnFeed?.Stop();
        _coSpawnFeed = _owner?.StartRoutine(Co_SpawnFeed(context, player, look, IsAdapted, first.default_score));
    }

    /// <summary>Fills land that has just come, from the player outwards.</summary>
    public void FillNewLand(FieldSpawnContext context, PlayerSnake player)
    {
        const int Score = 7; // on each tile, on top of what lies there
        if (FeedManager.Instance.GetFeedItem(FeedShopManager.Instance.EquipFeedID) is not { } look) return;
        var scale = GetFeedScale(IsAdapted, player.BaseStat.TransformationLevel, player.BaseStat.Scale);
        _owner?.StartRoutine(Co_FillTiles(context, look, scale, Score, player.HeadPosition));
    }

    public Vector3 GetFeedScale(bool adaptFeedScale, int playerTransformationLevel, Vector3 playerScale)
    {
        if (playerTransformationLevel >= _feedScaleRateRangeList.Count) return playerScale * _feedScaleRateRangeForDynamic.Draw();
        var scale = new Vector3(_feedScaleRateRangeList[adaptFeedScale ? playerTransformationLevel : 0].Draw());
        // Where the arena grows, snakes are much larger in the same form.
        return adaptFeedScale ? Vector3.Max(scale, playerScale * _feedScaleRateRangeForDynamic.X) : scale;
    }

    public void StartExpandField(Vector3? center, float scaleRatio, float duration, EEase easeType, Action? onComplete)
    {
        foreach (var tile in _feedTiles) tile.Rect.StartExpandField(center, scaleRatio, duration, easeType, onComplete);
    }

    public void ApplyExpandField(Vector3? center, float scaleRatio)
    {
        foreach (var tile in _feedTiles) tile.Rect.ApplyExpandField(center, scaleRatio);
    }

    public void Clear()
    {
        _coSpawnFeed?.Stop();
        (_coSpawnFeed, _owner) = (null, null);
        foreach (var tile in _feedTiles) tile.Release();
        _feedTiles = [];
    }

    private IEnumerator Co_SpawnFeed(FieldSpawnContext context, PlayerSnake player, FeedItem look, bool isAdapted, int firstScore)
    {
        float playTime = context.GetLeftTime();
        Printer.Log("Co_SpawnFeed", $"PlayTime {playTime}");
        var firstScale = GetFeedScale(isAdapted, player.BaseStat.TransformationLevel, player.BaseStat.Scale);
        yield return Co_FillTiles(context, look, firstScale, firstScore, player.HeadPosition);
        var pause = Wait.Seconds(_feedSpawnInterval);
        while (!context.IsClosed())
        {
            if (!context.IsPaused() && Refill(context, player, look, isAdapted, playTime - context.GetLeftTime()))
                yield return pause;
            else
                yield return null;
        }
    }

    // The player sees only what is near. All tiles in one frame would make the start jerk.
    private IEnumerator Co_FillTiles(FieldSpawnContext context, FeedItem look, Vector3 scale, int score, Vector3 from)
    {
        FieldGroundTile[] tiles = [.. _feedTiles.OrderBy(tile => Vector3.DistanceSquared(tile.Rect.Center, from))];
        for (int i = 0; i < tiles.Length; i++)
        {
            if (i >= TilesInView && i % TilesPerFrame == 0) yield return null;
            for (int count = 0; count < score; count++) TryPlace(context, tiles[i], look, scale);
        }
    }

    // One tile at a time. One that takes nothing, as when a wall covers it, is passed over for the next emptiest.
    // False when all are full.
    private bool Refill(FieldSpawnContext context, PlayerSnake player, FeedItem look, bool isAdapted, float elapsed)
    {
        int wanted = RowAt(elapsed).default_score;
        _refusingTiles.Clear();
        while (FindEmptiest(wanted) is { } tile)
        {
            bool hasPlaced = false;
            for (int count = wanted - tile.Score; count > 0; count--)
            {
                var scale = GetFeedScale(isAdapted, player.BaseStat.TransformationLevel, player.BaseStat.Scale);
                hasPlaced |= TryPlace(context, tile, look, scale);
            }

            if (hasPlaced) return true;
            _refusingTiles.Add(tile);
        }

        return _refusingTiles.Count > 0;
    }

    private FieldGroundTile? FindEmptiest(int wanted)
    {
        FieldGroundTile? found = null;
        foreach (var tile in _feedTiles)
            if (tile.Score < (found?.Score ?? wanted) && !_refusingTiles.Contains(tile)) found = tile;
        return found;
    }

    private FieldFeedSpawnData RowAt(float elapsed)
    {
        foreach (var row in _gridSpawnDatas)
            if (elapsed >= row.MinTime && elapsed < row.MaxTime) return row;
        return _gridSpawnDatas[^1];
    }

    private bool TryPlace(FieldSpawnContext context, FieldGroundTile tile, FeedItem look, Vector3 scale)
    {
        var position = tile.GetRandomPos();
        if (!context.IsEnablePos(position, true) || FieldItemPool.Instance.Get(EFieldItemType.Feed) is not Feed feed)
            return false;
        feed.Init(look, position, scale);
        Count(tile, feed);
        return true;
    }

    // On its own, because what it hands out is allocated at the start of a method: most places are refused.
    private static void Count(FieldGroundTile tile, Feed feed)
    {
        feed.AddOnReturnEvent(() => tile.SubScore(feed, LOSE_SCORE_DELAY));
        tile.AddScore(feed);
    }
}
