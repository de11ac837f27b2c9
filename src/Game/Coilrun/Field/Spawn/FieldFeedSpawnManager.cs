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

/// <summary>
/// Keeps the arena full of feed. Around the player lies so much a picture, however high his camera is; the table says how much
/// lies on all other tiles.
/// </summary>
public sealed class FieldFeedSpawnManager : SingletonBase<FieldFeedSpawnManager>
{
    private const int FEED_GRID = 10;
    private const float LOSE_SCORE_DELAY = 2; // seconds

    private const int FeedInPicture = 90;
    private const float NearPicture = 0.05f; // of its size
    private const int PlacingTries = 10;
    private const float Plenty = 1.3f; // of what a tile should hold
    private const int TilesPerFrame = 5;
    private const int MostATurn = 16; // pieces on a tile
    private const int MostAFrame = 70; // when much is to be filled

    private static readonly LogClassPrinter Printer = new("FieldFeedSpawnManager", "#08a4a7");

    private readonly HashSet<FieldGroundTile> _refusingTiles = [];
    private readonly List<FieldItem> _spare = [];
    private List<FieldGroundTile> _feedTiles = [];
    private List<FieldFeedSpawnData> _gridSpawnDatas = [];
    private IReadOnlyList<Vector2> _feedScaleRateRangeList = [];
    private Vector2 _feedScaleRateRangeForDynamic;
    private float _feedSpawnInterval;
    private int _turn;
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
        _coSpawnFeed = _owner?.StartRoutine(Co_SpawnFeed(new Meal(context, player, look, IsAdapted), first.default_score));
    }

    /// <summary>Fills land that has just come, from the player outwards.</summary>
    public void FillNewLand(FieldSpawnContext context, PlayerSnake player)
    {
        const int Score = 7; // on each tile far from him, on top of what lies there
        if (FeedManager.Instance.GetFeedItem(FeedShopManager.Instance.EquipFeedID) is not { } look) return;
        _owner?.StartRoutine(Co_FillTiles(new Meal(context, player, look, IsAdapted), Score));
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

    private IEnumerator Co_SpawnFeed(Meal meal, int firstScore)
    {
        var (context, clock) = (meal.Context, Host.Current.Clock);
        float playTime = context.GetLeftTime();
        Printer.Log("Co_SpawnFeed", $"PlayTime {playTime}");
        yield return Co_FillTiles(meal, firstScore);
        for (double nextRefill = clock.Time; !context.IsClosed();)
        {
            if (!context.IsPaused())
            {
                var picture = PictureOf(meal.Player);
                TendNext(meal, picture);
                if (clock.Time >= nextRefill && RefillFar(meal, picture, playTime - context.GetLeftTime()))
                    nextRefill = clock.Time + _feedSpawnInterval;
            }

            yield return null;
        }
    }

    // From the player outwards. All of it in one frame would make the start jerk.
    private IEnumerator Co_FillTiles(Meal meal, int farScore)
    {
        var picture = PictureOf(meal.Player);
        FieldGroundTile[] tiles = [.. _feedTiles.OrderBy(tile => Vector3.DistanceSquared(tile.Rect.Center, picture.Middle))];
        int placed = 0;
        foreach (var tile in tiles)
        {
            bool isNear = picture.IsNear(tile.Rect);
            if (isNear) Resize(meal, tile, maySee: true);
            for (int count = isNear ? WantedOn(tile, picture) - tile.Count : farScore; count > 0; count--)
            {
                if (++placed % MostAFrame == 0) yield return null;
                TryPlace(meal, tile, maySee: true);
            }
        }
    }

    // Each tile around the player has its turn several times a second.
    private void TendNext(Meal meal, FeedPicture picture)
    {
        const int Stride = 37; // neighbours would have much to do in the same frame
        for (int left = TilesPerFrame; left > 0; left--)
        {
            _turn = (_turn + Stride) % _feedTiles.Count;
            if (picture.IsNear(_feedTiles[_turn].Rect)) Tend(meal, _feedTiles[_turn], WantedOn(_feedTiles[_turn], picture));
        }
    }

    private void Tend(Meal meal, FieldGroundTile tile, int wanted)
    {
        Resize(meal, tile, maySee: false);
        // Not for each step that he takes: at a wall he sees less or more land all the time.
        if (tile.Count > wanted * Plenty) Thin(tile, wanted);
        for (int left = Math.Min(wanted - tile.Score, MostATurn); left > 0; left--) TryPlace(meal, tile, maySee: false);
    }

    // As the player grows, what lay there before becomes tiny.
    private void Resize(Meal meal, FieldGroundTile tile, bool maySee)
    {
        var sizes = GetFeedScale(meal);
        foreach (var item in tile)
        {
            if (item is not Feed feed || feed.Transform.LocalScale.X >= sizes.X) continue;
            if (IsHidden(feed.Transform.Position)) feed.SetSize(new Vector3(sizes.Draw()));
            else if (maySee) feed.GrowTo(new Vector3(sizes.Draw()));
        }
    }

    // What was right for a smaller picture is too much for a larger one.
    private void Thin(FieldGroundTile tile, int wanted)
    {
        _spare.Clear();
        foreach (var item in tile)
            if (IsHidden(item.Transform.Position)) _spare.Add(item);
        int surplus = Math.Min(tile.Count - wanted, MostATurn);
        for (int i = 0; i < surplus && i < _spare.Count; i++) FieldItemPool.Instance.Return(_spare[i]);
    }

    private static bool IsHidden(Vector3 place) => !CameraManager.Instance.IsInViewport(place, NearPicture);

    private FeedPicture PictureOf(PlayerSnake player) => new(player, _feedTiles[0].Rect, _feedTiles[^1].Rect);

    // Where a picture covers many tiles there is less than one piece for each.
    private int WantedOn(FieldGroundTile tile, FeedPicture picture)
    {
        const float GoldenRatio = 0.618034f;
        float rounding = _feedTiles.IndexOf(tile) * GoldenRatio % 1;
        return (int)(FeedInPicture * picture.ShareOf(tile.Rect) + rounding);
    }

    // One tile at a time. One that takes nothing, as when a wall covers it, is passed over for the next emptiest.
    // False when all are full.
    private bool RefillFar(Meal meal, FeedPicture picture, float elapsed)
    {
        int wanted = RowAt(elapsed).default_score;
        _refusingTiles.Clear();
        while (FindEmptiest(picture, wanted) is { } tile)
        {
            bool hasPlaced = false;
            for (int count = wanted - tile.Score; count > 0; count--) hasPlaced |= TryPlace(meal, tile, maySee: true);
            if (hasPlaced) return true;
            _refusingTiles.Add(tile);
        }

        return _refusingTiles.Count > 0;
    }

    private FieldGroundTile? FindEmptiest(FeedPicture picture, int wanted)
    {
        FieldGroundTile? found = null;
        foreach (var tile in _feedTiles)
            if (tile.Score < (found?.Score ?? wanted) && !picture.IsNear(tile.Rect) && !_refusingTiles.Contains(tile)) found = tile;
        return found;
    }

    private FieldFeedSpawnData RowAt(float elapsed)
    {
        foreach (var row in _gridSpawnDatas)
            if (elapsed >= row.MinTime && elapsed < row.MaxTime) return row;
        return _gridSpawnDatas[^1];
    }

    private Vector2 GetFeedScale(Meal meal)
    {
        var stat = meal.Player.BaseStat;
        var besidePlayer = stat.Scale.X * _feedScaleRateRangeForDynamic;
        if (stat.TransformationLevel >= _feedScaleRateRangeList.Count) return besidePlayer;
        if (!meal.IsAdapted) return _feedScaleRateRangeList[0];
        // Where the arena grows, snakes are much larger in the same form.
        var sizes = _feedScaleRateRangeList[stat.TransformationLevel];
        return sizes.X < besidePlayer.X ? besidePlayer : sizes;
    }

    private bool TryPlace(Meal meal, FieldGroundTile tile, bool maySee)
    {
        float size = GetFeedScale(meal).Draw();
        var position = FindPlace(tile, size, maySee);
        if (!meal.Context.IsEnablePos(position, true) || FieldItemPool.Instance.Get(EFieldItemType.Feed) is not Feed feed)
            return false;
        feed.Init(meal.Look, position, new Vector3(size));
        if (!IsHidden(position))
        {
            feed.Transform.LocalScale = Vector3.Zero;
            feed.GrowTo(new Vector3(size));
        }

        Count(tile, feed);
        return true;
    }

    // Best of all in a patch, beside other feed and out of the picture. Where that is hard to find, anywhere.
    private static Vector3 FindPlace(FieldGroundTile tile, float size, bool maySee)
    {
        const float Apart = 0.1f; // of what the camera sees: otherwise all would lie in a heap beside the picture
        float apart = Apart * CameraManager.Instance.TargetOrthographicSize;
        var place = tile.GetRandomPos();
        for (int tries = 1; tries < PlacingTries && !IsGood(place); tries++) place = tile.GetRandomPos();
        return place;

        bool IsGood(Vector3 place) => !new FeedPatch(place, size).IsBare && (maySee || IsHidden(place)) && tile.HasRoom(place, apart);
    }

    // On its own, because what it hands out is allocated at the start of a method: most places are refused.
    private static void Count(FieldGroundTile tile, Feed feed)
    {
        feed.AddOnReturnEvent(() => tile.SubScore(feed, LOSE_SCORE_DELAY));
        tile.AddScore(feed);
    }

    /// <summary>For whom feed is laid out, and how it looks.</summary>
    private sealed record Meal(FieldSpawnContext Context, PlayerSnake Player, FeedItem Look, bool IsAdapted);
}
