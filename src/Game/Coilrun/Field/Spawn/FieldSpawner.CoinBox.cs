/*
 * Places coin boxes one at a time around the middle of the arena while the match is open.
 * StartSpawnCoinBox checks the settings and starts a routine, which tries one random place a frame
 * until a box is placed, then waits out the interval. The routine reads Context, so Init must have
 * run first.
 */
using System.Collections;
using Coilrun.Snake;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>Boxes of coins, placed where the camera doesn't look.</summary>
public sealed partial class FieldSpawner
{
    private static readonly string[] CoinBoxKeys =
    [
        GoldRushConfig.BOX_SPAWN_INTERVAL,
        GoldRushConfig.BOX_SPAWN_SCALE,
        GoldRushConfig.BOX_SPAWN_SCALE_MAX,
        GoldRushConfig.BOX_SPAWN_RADIUS_MIN,
        GoldRushConfig.BOX_SPAWN_RADIUS_MAX,
        GoldRushConfig.BOX_COIN_COUNT_MIN,
        GoldRushConfig.BOX_COIN_COUNT_MAX,
        GoldRushConfig.BOX_SPAWN_DIST,
        GoldRushConfig.BOX_SPAWN_COUNT_MAX,
    ];

    private Routine? _coSpawnCoinBox;

    /// <summary>Without all of its settings there are no boxes in this match.</summary>
    public void StartSpawnCoinBox(PlayerSnake player, DynamicWall walls)
    {
        // Find gives the first key without a row, or null when all are there. The check matters
        // because Setting reads a missing row as 0.
        if (Array.Find(CoinBoxKeys, key => DataBase.Get<GoldRushConfig>(key) is null) is { } missing)
            Printer.Error("StartSpawnCoinBox", $"{nameof(GoldRushConfig)} has no {missing}: no coin boxes");
        else
            this.SwapCoroutine(ref _coSpawnCoinBox, Co_SpawnCoinBox(player, walls));
    }

    public void StopSpawnCoinBox() => this.ReleaseCoroutine(ref _coSpawnCoinBox);

    private static float Setting(string key) => DataBase.Get<GoldRushConfig>(key)?.value ?? 0;

    private IEnumerator Co_SpawnCoinBox(PlayerSnake player, DynamicWall walls)
    {
        // Half of the time left when the routine starts, not of the whole match: started with 120
        // seconds left, it switches at 60.
        float halfTime = Context.GetLeftTime() * 0.5f;
        CoinBox.ResetSpawnBoxList();
        while (!Context.IsClosed())
        {
            if (!Context.IsPaused() && TryPlaceCoinBox(player, walls, Context.GetLeftTime() > halfTime))
                yield return Wait.Seconds(Setting(GoldRushConfig.BOX_SPAWN_INTERVAL));
            else
                yield return null;
        }
    }

    private bool TryPlaceCoinBox(PlayerSnake player, DynamicWall walls, bool isFirstHalf)
    {
        float radius = Setting(isFirstHalf ? GoldRushConfig.BOX_SPAWN_RADIUS_MIN : GoldRushConfig.BOX_SPAWN_RADIUS_MAX);
        // The radius grows with the walls but never shrinks below its setting: 20 becomes 30 at a
        // wall scale of 1.5, and stays 20 at 0.8.
        var place = GetRandomPos(Math.Max(walls.Scale, 1) * radius, 0);
        bool isFree = Context.IsEnablePos(place, true)
            && !CameraManager.Instance.IsInViewport(place)
            && CoinBox.CheckSpawnLocation(
                place, Setting(GoldRushConfig.BOX_SPAWN_DIST), (int)Setting(GoldRushConfig.BOX_SPAWN_COUNT_MAX));
        // The pool is asked only once the place has passed, so a refused place takes no box out of
        // it.
        if (!isFree || FieldItemPool.Instance.Get(EFieldItemType.CoinBox) is not CoinBox box) return false;
        // The cast drops the fraction: a draw of 7.9 gives 7 coins.
        int coins = (int)Host.Chance.Range(
            Setting(GoldRushConfig.BOX_COIN_COUNT_MIN), Setting(GoldRushConfig.BOX_COIN_COUNT_MAX));
        // From the set level on, a box is as large as the player; below it, the player's size is
        // multiplied by the setting.
        float factor = player.BaseStat.Level >= Setting(GoldRushConfig.BOX_SPAWN_SCALE_MAX)
            ? 1
            : Setting(GoldRushConfig.BOX_SPAWN_SCALE);
        box.Init(
            place, player.BaseStat.Scale * factor, coins,
            () => FieldItemPool.Instance.Get(EFieldItemType.Coin), Context.IsEnablePos);
        // Registered only after success, so failed tries leave no entry in CoinBox's list.
        CoinBox.RegistSpawnBox(box);
        return true;
    }
}
