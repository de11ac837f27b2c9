/*
 * Checks when the gold rush comes and how the coins won in it reach the match result. Both tests
 * adjust the tables in memory through SetChance after a run has loaded them, so the outcome does
 * not depend on the shipped values or on luck.
 */
using Coilrun.Field;
using Coilrun.GoldRush;
using Coilrun.Snake;
using Coilrun.UserData;
using Coilrun.Util;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.GoldRush;

public class GoldRushTests
{
    [Fact]
    public void It_comes_on_further_tries_of_a_stage_as_often_as_the_table_says()
    {
        using var run = new GameRun();
        Assert.False(Comes(tries: 0, interval: 1, prob: 1), "the first try belongs to what is new on the stage");
        Assert.True(Comes(tries: 1, interval: 1, prob: 1));
        Assert.False(Comes(tries: 2, interval: 3, prob: 1));
        // With an interval of 3 the sixth try qualifies and the second does not. A probability of
        // 1 or 0 takes chance out of the answer.
        Assert.True(Comes(tries: 6, interval: 3, prob: 1));
        Assert.False(Comes(tries: 6, interval: 3, prob: 0));
        // Comes last, because the switch stays off for the rest of the run. Even a try that is
        // otherwise certain must now be refused.
        DataBase.Get<RemoteConfig>(RemoteConfig.BONUS_STAGE_ON)!.value = "0";
        Assert.False(Comes(tries: 1, interval: 1, prob: 1));

        static bool Comes(int tries, int interval, float prob)
        {
            UserDataManager.Stage.SetStageAttemptCount_Cheat(tries);
            SetChance(interval, prob);
            return new GoldRushManager().IsEnable();
        }
    }

    [Fact]
    public void Golden_rivals_drop_coins_that_belong_to_the_pay()
    {
        using var run = new GameRun();
        UserDataManager.Stage.SetStageAttemptCount_Cheat(1);
        SetChance(interval: 1, prob: 1);
        // More than there can be.
        DataBase.Get<GoldRushConfig>(GoldRushConfig.BONUS_SNAKE_COUNT)!.value = 1000;
        run.Press("BTN_TapToStart");
        var player = run.Match!.Player;
        // The player is named as the killer of every living rival. Each must leave coins and none
        // the usual flesh.
        foreach (var rival in run.Host.FindAll<EnemySnake>().Where(static rival => !rival.IsDead)) rival.Die(ESnakeType.Player, "");
        Assert.Empty(run.Host.FindAll<Flesh>());
        var coin = run.Host.FindAll<Coin>().First(static coin => coin.SceneObject.ActiveInHierarchy);
        player.OnGetFieldItem(coin);
        Assert.True(player.GoldRushCoin > 0);

        // The scattering snakes have to appear and then be gone within five seconds along with the
        // view, so nothing of the rush stays in the match.
        run.RunUntil(() => run.Host.FindAll<ScatterSnake>().Any(), 10);
        run.Run(5);
        Assert.Empty(run.Host.FindAll<ScatterSnake>());
        Assert.Empty(run.Host.FindAll<GoldRushView>());
        player.Die(ESnakeType.Enemy, "");
        run.RunUntil(() => run.Match.Outcome is not null, 10);
        // The rush coins are listed separately in the outcome and are also part of its total, so
        // they must not be added again.
        Assert.Equal(player.GoldRushCoin, run.Match.Outcome!.GoldRushCoin);
        Assert.True(run.Match.Outcome.Coin >= player.GoldRushCoin);
        Assert.Empty(run.Errors);
    }

    /// <summary>
    /// Changes the row of the current stage only, so the stage must be settled before this is
    /// called.
    /// </summary>
    private static void SetChance(int interval, float prob)
    {
        var row = GoldRushData.GetData(UserDataManager.Stage.StageNumber)!;
        (row.check_interval_value, row.prob) = (interval, prob);
    }
}
