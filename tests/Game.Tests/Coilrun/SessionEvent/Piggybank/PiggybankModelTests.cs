/*
 * Tests the piggybank model without its manager, with rounds supplied by small functions instead
 * of the tables. Load builds a model from the save named model_pb, so calling it again stands for
 * another start of the game. Coins still owed at that moment leave the model and become an entry
 * in OwedRewards, which Owed empties and lists. Most of the checks are about this handover
 * happening once, however often the game starts.
 */
using Coilrun.GlobalReward;
using Coilrun.SessionEvent.Piggybank;
using Coilrun.UserData;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using static Coilrun.SessionEvent.Piggybank.PiggybankModel;

namespace Game.Tests.Coilrun.SessionEvent.Piggybank;

public sealed class PiggybankModelTests : IDisposable
{
    private readonly Host _host = TestHost.Start();

    public PiggybankModelTests() => UserDataManager.Init();

    public void Dispose() => _host.Dispose();

    /// <summary>As players have always been shown: some shares lie a coin below the exact one.</summary>
    [Theory]
    [InlineData(10, 1000, 99)]
    [InlineData(30, 10_000, 2999)]
    [InlineData(25, 10_000, 2500)]
    [InlineData(100, 12_345, 12_345)]
    public void A_share_is_rounded_down(int percent, long coins, long share) =>
        Assert.Equal(share, Model(new PiggybankRoundReward(percent, 1, [100])).GetAccumulateCoin(coins));

    /// <summary>
    /// Grades are counted from the end: of three, order 1 is Bronze, 2 Silver and 3 Gold. Four
    /// piggies are more than there are grades, and then all are Gold.
    /// </summary>
    [Theory]
    [InlineData(1, "Gold")]
    [InlineData(2, "Silver Gold")]
    [InlineData(3, "Bronze Silver Gold")]
    [InlineData(4, "Gold Gold Gold Gold")]
    public void The_last_piggy_of_a_round_is_golden(int count, string grades)
    {
        var round = new PiggybankRoundReward(50, 2, [.. Enumerable.Repeat(100 / count, count)]);
        Assert.Equal(grades, string.Join(' ', Enumerable.Range(1, count).Select(order => Model(round, order).GetRewardGrade())));
    }

    [Fact]
    public void A_piggy_that_was_paid_for_pays_once_though_the_game_ends_under_the_hammer()
    {
        var model = Full();
        long coins = model.GetRewardCoin();
        // Notes the debt without moving on: the order stays 1 until the coins are paid or handed
        // over.
        model.Owe("PiggyBank_Bronze");
        Assert.Equal((1, coins), (model.CurrRewardOrder, model.OwedCoin));
        // Each pass loads twice, so there are four starts in all. The first hands the coins over
        // and moves to order 2; the others must find nothing left to hand over.
        for (int start = 0; start < 2; start++) Assert.Equal((2, 0), (Load().CurrRewardOrder, Load().OwedCoin));
        Assert.Equal([coins], Owed());

        // The first model is still in memory and thinks its payment is running. Ending it must not
        // create a second debt.
        model.EndPayment();
        Assert.Empty(Owed());
    }

    /// <summary>An older version kept these coins here, and noted what the player had earned before it paid them.</summary>
    [Theory]
    [InlineData(-1, true)]
    [InlineData(0, true)]
    [InlineData(5, false)]
    public void Coins_that_an_older_version_owed_come_once(long paidBefore, bool isOwed)
    {
        // The wallet has now earned 10. A paidBefore of 0 saves 10 as the earlier total, so
        // nothing has come since and the 70 are still owed. A paidBefore of 5 saves 5, so the
        // total has grown since and they count as paid. With -1 no total was noted, and the coins
        // are owed.
        UserDataManager.Wallet.UpdateCoin(10, new SourceInfo(ECurrencySource.Etc));
        new SaveFile<PiggybankState>("model_pb").Save(new PiggybankState
        {
            State = EStateType.PurchaseTime, TargetStage = 1, PurchaseType = EPiggybankPurchaseType.RV,
            OwedOrder = 1, OwedCoin = 70, OwedSource = "IAP", EarnedBefore = paidBefore < 0 ? -1 : 10 - paidBefore,
        });
        // The order moves on whether or not the coins were already paid.
        for (int start = 0; start < 2; start++) Assert.Equal(2, Load().CurrRewardOrder);
        Assert.Equal(isOwed ? [70] : [], Owed());
    }

    /// <summary>Two who pressed twice have paid twice.</summary>
    [Fact]
    public void Each_purchase_counts_once_and_pays_also_when_its_round_is_over()
    {
        var model = Full(EPiggybankPurchaseType.IAP);
        long coins = model.GetRewardCoin();
        model.Order();
        Assert.True(model.OweOrdered("a", isUnderHammer: true));
        // The same purchase reported again is refused and leaves the debt as it was.
        Assert.False(model.OweOrdered("a", isUnderHammer: true));
        Assert.Equal(coins, model.OwedCoin);

        var next = Load();
        // The purchase is remembered across the restart, not just in the model that took it.
        Assert.False(next.OweOrdered("a", isUnderHammer: false));
        Assert.True(next.IsAllRewardClaimed());
        // False does not mean unpaid here: the round has no piggy left to smash, but the second
        // purchase still adds its coins to the owed rewards.
        Assert.False(next.OweOrdered("b", isUnderHammer: false));
        Assert.Equal([coins, coins], Owed());
    }

    /// <summary>Other versions of the game save 14 values and no more.</summary>
    [Theory]
    [InlineData("2", EStateType.Collecting)]
    [InlineData("3", EStateType.PurchaseTime)]
    public void A_round_that_another_version_began_goes_on(string state, EStateType expected)
    {
        DataBase.Parse<RemoteConfig>("""[{"key": "key"}, {"key": "PB_TYPE", "value": "1"}]""");
        UserDataManager.Stage.SetStage_Cheat(4);
        // The save holds only four values and no goal, so the goal must be worked out on loading.
        // It has to equal that of a round started at stage 4, the stage set above.
        FileSaveUtil.Save("model_pb", $$"""{"k_c_r":"2", "k_c_r_o":"1", "k_c_a_c":"5", "k_p_s":"{{state}}"}""", true, true);
        var model = Load();
        Assert.Equal((2, expected, EPiggybankPurchaseType.RV, true), (model.CurrRound, model.ProgressState, model.PurchaseType, model.IsCompletedTutorial));
        Assert.Equal(Full().CurrTargetCoin, model.CurrTargetCoin);
        model.SetAccumulateCoin(1_000_000);
        Assert.True(model.IsAccumulateCoinEnough());
    }

    /// <summary>
    /// Taking an entry removes it, so a second call returns only what was added in between.
    /// </summary>
    private static IEnumerable<long> Owed()
    {
        var owed = new OwedRewards();
        while (owed.TakeForLater() is { } found) yield return found.Rewards[0].Value;
    }

    /// <summary>
    /// The round number is ignored: a bought bank is one piggy, a video bank three, and both add up
    /// to 100.
    /// </summary>
    private static PiggybankRoundReward Find(EPiggybankPurchaseType type, int round) =>
        new(50, 1, type == EPiggybankPurchaseType.IAP ? [100] : [30, 30, 40]);

    private static PiggybankModel Load() => new(PiggybankModel.Load(), Find, 3);

    private static PiggybankModel Model(PiggybankRoundReward round, int order = 1) =>
        new(new PiggybankState { RewardOrder = order, TargetStage = 1 }, (_, _) => round, 3);

    /// <summary>
    /// Builds on whatever is saved at the moment, then starts a round, fills it and opens it for
    /// purchase.
    /// </summary>
    private static PiggybankModel Full(EPiggybankPurchaseType type = EPiggybankPurchaseType.RV)
    {
        var model = Load();
        model.StartRound(type, stage: 4, new DateTime(2026, 6, 1));
        model.SetAccumulateCoin(1_000_000);
        model.ChangeStateFlag(EStateType.PurchaseTime);
        return model;
    }
}
