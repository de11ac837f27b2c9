/*
 * Runs two independent routines beside the regular spawning: one lays baubles around the middle of
 * the arena, the other lays skin trials ahead of the player's head. Both take their items from
 * FieldItemPool, hold still while the match is paused and end when it closes. Starting either
 * again replaces its running routine. ClearEventItems, called from the spawner's Clear, stops both
 * and returns their items.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Snake;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>What lies in the arena only at times: the baubles of the winter, and the item that lets the player try a skin.</summary>
public sealed partial class FieldSpawner
{
    private const float BaubleHeight = 0.6f;
    private const float BaubleTilt = 10; // degrees
    private const float MostBaubleTurn = 20;
    private const int MostRefusals = 5;

    /// <summary>
    /// X is the least and Y the most, as Draw reads them.
    /// </summary>
    private static readonly Vector2 TrialAhead = new(15, 25); // in sizes of the player
    private static readonly Vector2 TrialAside = new(-5, 5);

    /// <summary>
    /// The order counts: Co_SpawnEventItem reads the values by index, as reach, interval, count and
    /// least distance.
    /// </summary>
    private static readonly string[] BaubleKeys =
    [
        ChristmasEventConfig.ITEM_SPAWN_DISTANCE,
        ChristmasEventConfig.ITEM_SPAWN_INTERVAL,
        ChristmasEventConfig.ITEM_SPAWN_MAX_COUNT,
        ChristmasEventConfig.ITEM_SPAWN_MIN_DISTANCE,
    ];

    private readonly List<FieldItem> _eventItemList = [];
    private Routine? _coSpawnEventItem;
    private Routine? _coSpawnTrialSkin;

    /// <summary>Lays baubles around the middle of the arena. Without all of their settings there are none in this match.</summary>
    public void StartSpawnEventItem(PlayerSnake player)
    {
        if (Array.Find(BaubleKeys, key => DataBase.Get<ChristmasEventConfig>(key) is null) is { } missing)
            Printer.Error("StartSpawnEventItem", $"{nameof(ChristmasEventConfig)} has no {missing}: no baubles");
        else
            this.SwapCoroutine(ref _coSpawnEventItem, Co_SpawnEventItem(player));
    }

    public void StopSpawnEventItem() => this.ReleaseCoroutine(ref _coSpawnEventItem);

    /// <summary>Lays the item that lets the player try a skin before his head, again and again until he takes one.</summary>
    public void StartSpawnFreeSkinItem(PlayerSnake player) =>
        this.SwapCoroutine(ref _coSpawnTrialSkin, Co_SpawnFreeSkinItem(player));

    public void StopSpawnTrialSkin() => this.ReleaseCoroutine(ref _coSpawnTrialSkin);

    private void ClearEventItems()
    {
        // Both routines stop first, or one of them could lay a new item after the pool has taken
        // the others back.
        StopSpawnEventItem();
        StopSpawnTrialSkin();
        _eventItemList.Clear();
        FieldItemPool.Instance.ReturnAll(EFieldItemType.ChristmasBauble);
        FieldItemPool.Instance.ReturnAll(EFieldItemType.FreeSkinTrial);
    }

    private IEnumerator Co_SpawnEventItem(PlayerSnake player)
    {
        // Read once, so a setting that changes later has no effect until the routine is started
        // again.
        float[] settings = Array.ConvertAll(BaubleKeys, static key => DataBase.Get<ChristmasEventConfig>(key)?.value ?? 0);
        var (reach, interval, most, apart) = (settings[0], settings[1], (int)settings[2], settings[3]);
        int placed = 0, refusals = 0;
        while (!Context.IsClosed() && placed <= most)
        {
            if (Context.IsPaused())
            {
                yield return null;
                continue;
            }

            var place = GetRandomPos(reach, BaubleHeight);
            // Where there is no room left, one lies closer to the others than it should.
            if (!CheckDist(place, apart) && ++refusals <= MostRefusals)
            {
                // Five refusals in a row each cost a frame; the sixth place is taken even if it is
                // too close.
                yield return null;
                continue;
            }

            // Each bauble gets its own five refusals.
            refusals = 0;
            placed++;
            PlaceBauble(place, player);
            yield return Wait.Seconds(interval);
        }
    }

    /// <summary>
    /// Compares squares, which spares the root: with 3 as the least distance, a bauble 2 away gives
    /// 4 &lt; 9 and the place is refused. An empty list accepts any place.
    /// </summary>
    private bool CheckDist(Vector3 place, float apart) =>
        !_eventItemList.Exists(item => Vector3.DistanceSquared(item.Transform.Position, place) < apart * apart);

    private void PlaceBauble(Vector3 place, PlayerSnake player)
    {
        if (FieldItemPool.Instance.Get(EFieldItemType.ChristmasBauble) is not ChristmasBauble bauble) return;
        bauble.Init(place, () => player.BaseStat.Scale);
        // The tilt is the same for all, while the turn about the vertical axis is drawn between
        // -20 and 20 degrees.
        bauble.Transform.Euler = new Vector3(BaubleTilt, Host.Chance.Range(-MostBaubleTurn, MostBaubleTurn), 0);
        _eventItemList.Add(bauble);
    }

    private IEnumerator Co_SpawnFreeSkinItem(PlayerSnake player)
    {
        // Oldest first. It belongs to this run of the routine, so a restart begins with an empty
        // queue.
        var placed = new Queue<FreeSkinTrial>();
        int coolTime = RemoteConfig.FT_ITEM_COOLTIME.RemoteConfigAsInt();
        // The first item also waits the full cool time.
        yield return Wait.Seconds(coolTime);
        while (!Context.IsClosed())
        {
            // Only a success costs the cool time; a refused place is tried again on the next
            // frame, from wherever the head is by then.
            if (!Context.IsPaused() && TryPlaceTrialItem(placed, player)) yield return Wait.Seconds(coolTime);
            else yield return null;
        }
    }

    private bool TryPlaceTrialItem(Queue<FreeSkinTrial> placed, PlayerSnake player)
    {
        var place = GetForwardRandomPos(player);
        // Checked before the queue is touched, so a refused place moves no item and takes none
        // from the pool.
        if (!Context.IsEnablePos(place, false)) return false;
        if (placed.Count < FreeSkinItemPool.MAX_COUNT)
        {
            if (FieldItemPool.Instance.Get(EFieldItemType.FreeSkinTrial) is not FreeSkinTrial item) return false;
            item.Init(place, () => player.BaseStat.Scale);
            placed.Enqueue(item);
        }
        else
        {
            // The one that he has left behind the longest.
            var oldest = placed.Dequeue();
            // Only moved, not initialised again. With A, B, C in the queue, A goes to the new
            // place and the order becomes B, C, A.
            oldest.Transform.Position = place;
            placed.Enqueue(oldest);
        }

        return true;
    }

    private static Vector3 GetForwardRandomPos(PlayerSnake player)
    {
        // Distances grow with the player: at size 2 the item lies 30 to 50 ahead and up to 10 to
        // either side.
        float size = player.BaseStat.Scale.X, ahead = TrialAhead.Draw() * size;
        // The offset is built along the head's own axes and then rotated, so ahead follows the way
        // the head points.
        return player.HeadPosition + Vector3.Transform(new Vector3(TrialAside.Draw() * size, 0, ahead), player.BaseInfo.HeadTF.Rotation);
    }
}
