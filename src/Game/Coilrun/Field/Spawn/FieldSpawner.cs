using System.Numerics;
using Coilrun.Snake;
using Engine;
using Engine.Drawing;
using Engine.Motion;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>Fills the arena with feed, pickups and what snakes leave behind.</summary>
public sealed partial class FieldSpawner : BehaviourBase, FieldExpander.IExpanderable
{
    private const float DropRadius = 1.5f;
    private const float DropHeight = 0.2f;
    private const int FleshTries = 3;

    private static readonly LogClassPrinter Printer = new("FieldSpawner", "#08a4a7");

    private FieldSpawnContext? _context;

    /// <summary>Sizes of feed, one for each form of the player: least, then most.</summary>
    public IReadOnlyList<Vector2> FeedScaleRateRangeList { get; init; } = [];

    /// <summary>Sizes as shares of the player's, for all further forms.</summary>
    public Vector2 FeedScaleRateRangeForDynamic { get; init; } = new(0.5f, 0.7f);

    /// <summary>Sizes of flesh as shares of its snake's.</summary>
    public Vector2 FleshScaleRateRange { get; init; } = new(0.6f, 0.9f);

    private FieldSpawnContext Context => _context ?? throw new InvalidOperationException("The spawner was not initialised");

    /// <summary>A place around a centre, at a height of its own.</summary>
    public static Vector3 GetRandomPos(float distance, float y, Vector3? center = null)
    {
        var chance = Host.Current.Chance;
        var middle = center ?? Vector3.Zero;
        while (true)
        {
            var point = new Vector3(chance.Range(-1f, 1f), chance.Range(-1f, 1f), chance.Range(-1f, 1f));
            if (point.LengthSquared() <= 1)
                return new Vector3(middle.X + (point.X * distance), y, middle.Z + (point.Z * distance));
        }
    }

    public void Init(FieldConfig fieldConfig, FieldSpawnContext context)
    {
        _context = context;
        FieldFeedSpawnManager.Instance.Init(
            context, fieldConfig.Map.DefaultSize, fieldConfig.FeedSpawnInterval,
            this, FeedScaleRateRangeList, FeedScaleRateRangeForDynamic);
        FieldItemSpawnManager.Instance.Init(context, fieldConfig.Map.DefaultSize, this);
    }

    /// <param name="player">Who plays.</param>
    /// <param name="isLiveEvent">Whether baubles lie in the arena.</param>
    public void OnStart(PlayerSnake player, bool isLiveEvent)
    {
        FieldFeedSpawnManager.Instance.StartSpawn(Context, player);
        FieldItemSpawnManager.Instance.StartSpawn(Context, player);
        if (!isLiveEvent) return;
        StartSpawnEventItem(player);
        Printer.Log("OnStart", "크리스마스 이벤트 아이템 스폰");
    }

    public void StartExpandField(Vector3? center, float scaleRatio, float duration, EEase easeType, Action? onComplete)
    {
        FieldFeedSpawnManager.Instance.StartExpandField(center, scaleRatio, duration, easeType, onComplete);
        FieldItemSpawnManager.Instance.StartExpandField(center, scaleRatio, duration, easeType, onComplete);
    }

    /// <summary>The arena has grown: lays feed on the new land.</summary>
    public void FillNewLand(PlayerSnake player) => FieldFeedSpawnManager.Instance.FillNewLand(Context, player);

    public void ApplyExpandField(Vector3? center, float scaleRatio)
    {
        FieldFeedSpawnManager.Instance.ApplyExpandField(center, scaleRatio);
        FieldItemSpawnManager.Instance.ApplyExpandField(center, scaleRatio);
    }

    /// <summary>To be called after all items went back to their pool.</summary>
    public void Clear()
    {
        StopSpawnCoinBox();
        ClearEventItems();
        FieldFeedSpawnManager.Instance.Clear();
        FieldItemSpawnManager.Instance.Clear();
    }

    /// <summary>What falls where a snake lost a part.</summary>
    public void SpawnFlesh(Vector3 pos, Vector3 scale, Material? material)
    {
        if (Context.IsClosed()) return;
        for (int i = 0; i < FleshTries; i++)
        {
            var place = GetRandomPos(DropRadius, DropHeight, pos);
            if (Context.IsEnablePos(place, false) && FieldItemPool.Instance.Get(EFieldItemType.Flesh) is Flesh flesh)
                flesh.Init(place, scale * FleshScaleRateRange.Draw(), material);
        }
    }

    /// <summary>What falls instead while there is a gold rush. A coin looks the same, whoever lost it.</summary>
    public void SpawnCoin(Vector3 pos, Vector3 scale, Material? material)
    {
        if (Context.IsClosed()) return;
        var place = pos + GetRandomPos(DropRadius, DropHeight);
        if (Context.IsEnablePos(place, true) && FieldItemPool.Instance.Get(EFieldItemType.Coin) is Coin coin)
            coin.Init(place, scale * 3);
    }
}
