/*
 * Steers the player's snake around the lobby and scatters coins for it. Init starts two routines
 * side by side: Co_SpawnCoin fills _lobbyCoinList up to a limit, and Co_Stroll heads for the first
 * coin in it, or for a random spot when it is empty. StrollRules reckons on the flat ground in
 * sizes of the snake, so positions are divided by its scale before each call. Clear must run
 * before a match, as it stops both routines and undoes the changed speed.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Field;
using Coilrun.Snake;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Lobby;

/// <summary>Lets the player's snake stroll behind the menus, from one coin to the next.</summary>
public sealed class LobbyField : BehaviourBase
{
    private const float FirstCoinDelay = 2; // seconds
    private const float CoinHeight = 0.3f;
    private const float Pace = 2.6f; // of its own sizes a second

    /// <summary>
    /// Clear moves the field up here, out of the way; Init brings it back to zero.
    /// </summary>
    private static readonly Vector3 Parked = new(0, 1000, 0);
    private static readonly Vector2 LegTime = new(1.5f, 3); // seconds

    private readonly List<LobbyCoin> _lobbyCoinList = [];
    private PlayerSnake? _player;
    private Func<float> _getMapScale = static () => 1;
    /// <summary>
    /// Neither Init nor Clear resets it.
    /// </summary>
    private int _coinSpawnCount;

    /// <summary>How the snake turns to its next goal. Set by the template like the settings below.</summary>
    public Curve RotateCurve { get; init; } = null!;

    public float CoinSpawnDist_X { get; init; } = 10;

    public float CoinSpawnDist_Y { get; init; } = 15;

    /// <summary>Compared with the snake.</summary>
    public float CoinScaleRate { get; init; } = 3;

    public void Init(PlayerSnake player, Func<float> getMapScale)
    {
        (_player, _getMapScale) = (player, getMapScale);
        Transform.Position = Vector3.Zero;
        // A repeated Init would otherwise leave two strolls steering the same snake.
        StopRoutines();
        // A stage without a row gets no coins, only the stroll. The interval is drawn once and
        // then holds between all coins of this visit.
        if (LobbyCoinData.GetData(UserDataManager.Stage.StageNumber) is { } row)
            StartRoutine(Co_SpawnCoin(Host.Chance.Range(row.interval_min, row.interval_max), row.count_max));
        StartRoutine(Co_Stroll(player));
    }

    /// <summary>Clears everything away for a match.</summary>
    public void Clear()
    {
        StopRoutines();
        if (!_player.IsGone()) _player.SetSpeedMultiplier(1);
        _lobbyCoinList.Clear();
        FieldItemPool.Instance.ReturnAll();
        WorldTMPPool.Instance.ReturnAll();
        Transform.Position = Parked;
    }

    /// <summary>
    /// The scale applies to the height too: at 2, with the default distances, a place lies within
    /// 20 by 30 of the middle, at height 0.6.
    /// </summary>
    private Vector3 GetRandomSpawnPos() => _getMapScale() * new Vector3(
        Host.Chance.Range(-CoinSpawnDist_X, CoinSpawnDist_X), CoinHeight, Host.Chance.Range(-CoinSpawnDist_Y, CoinSpawnDist_Y));

    // The limit counts for the whole run, or one could earn by leaving and coming back.
    private IEnumerator Co_SpawnCoin(float interval, int maxCount)
    {
        yield return CoroutineUtil.WaitForSeconds(FirstCoinDelay);
        while (_coinSpawnCount < maxCount && !_player.IsGone())
        {
            if (FieldItemPool.Instance.Get(EFieldItemType.LobbyCoin) is not LobbyCoin coin) yield break;
            _coinSpawnCount++;
            _lobbyCoinList.Add(coin);
            coin.AddOnReturnEvent(() => _lobbyCoinList.Remove(coin));
            coin.Init(FindCoinPlace(_player), _player.BaseStat.Scale * CoinScaleRate);
            yield return CoroutineUtil.WaitForSeconds(interval);
        }
    }

    private Vector3 FindCoinPlace(PlayerSnake player)
    {
        var place = GetRandomSpawnPos();
        float size = player.BaseStat.Scale.X;
        // Goes into sizes of the snake and back again. The result's Y is the ground's Z, and the
        // height is kept from the random place.
        var clear = size * StrollRules.KeepOffName(Flat(place) / size, MiddleOf(player));
        return new Vector3(clear.X, place.Y, clear.Y);
    }

    private IEnumerator Co_Stroll(PlayerSnake player)
    {
        player.StartMove();
        while (!player.IsGone())
        {
            // Chosen once for a leg of 1.5 to 3 seconds, so a coin that appears meanwhile is
            // noticed only on the next one.
            var goal = _lobbyCoinList.Count > 0 ? _lobbyCoinList[0].Transform.Position : GetRandomSpawnPos();
            var start = MiddleOf(player);
            float duration = LegTime.Draw();
            for (float elapsed = 0; elapsed < duration && !player.IsGone();)
            {
                elapsed += Host.Clock.DeltaTime;
                float size = player.BaseStat.Scale.X;
                // Scales the multiplier by wanted over present speed. At size 1, multiplier 1 and
                // FinalSpeed 5.2 it becomes 0.5, which gives 2.6 if speed follows the multiplier.
                player.SetSpeedMultiplier(player.BaseStat.SpeedMultiplier * Pace * size / player.FinalSpeed);
                var end = StrollRules.MiddleFor(Flat(goal) / size, start);
                // The clamp keeps the circle's middle between start and end, even if the curve
                // overshoots or the last frame passes the duration.
                var middle = Vector2.Lerp(start, end, Math.Clamp(RotateCurve.Evaluate(elapsed / duration), 0, 1));
                // The last value is the way covered in this frame, in sizes: about 0.043 at 60
                // frames a second.
                player.UpdateDirection(StrollRules.Turn(
                    Flat(player.HeadPosition) / size, Flat(player.BaseInfo.HeadTF.Forward), middle, Pace * Host.Clock.DeltaTime));
                yield return null;
            }
        }
    }

    // Of the circle on which he goes, in his sizes.
    private static Vector2 MiddleOf(PlayerSnake player) =>
        StrollRules.MiddleOf(Flat(player.HeadPosition) / player.BaseStat.Scale.X, Flat(player.BaseInfo.HeadTF.Forward));

    private static Vector2 Flat(Vector3 way) => new(way.X, way.Z);
}
