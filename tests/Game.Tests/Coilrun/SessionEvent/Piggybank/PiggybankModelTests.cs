using Coilrun.SessionEvent.Piggybank;
using Coilrun.UserData;
using Engine;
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

    /// <summary>Coins and save are two files. However the game ends between them, a piggy pays once and is broken.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void A_piggy_that_was_paid_for_pays_once_wherever_the_game_ends(bool hasBegun, bool hasCoins)
    {
        var model = Full();
        long coins = model.GetRewardCoin();
        model.Owe("PiggyBank_Bronze");
        if (hasBegun) model.BeginPayment();
        if (hasCoins) UserDataManager.Wallet.UpdateCoin(coins, model.OwedSource);

        var next = Load();
        Assert.Equal((2, hasCoins ? 0 : coins), (next.CurrRewardOrder, next.OwedCoin));
        // What he earns from now on tells nothing of that payment.
        UserDataManager.Wallet.UpdateCoin(5, new SourceInfo(ECurrencySource.Etc));
        Assert.Equal(next.OwedCoin, Load().OwedCoin);
    }

    /// <summary>Two who pressed twice have paid twice.</summary>
    [Fact]
    public void Each_purchase_counts_once_and_pays_also_when_its_round_is_over()
    {
        var model = Full(EPiggybankPurchaseType.IAP);
        long coins = model.GetRewardCoin();
        model.Order();
        Assert.True(model.OweOrdered("a"));
        Assert.False(model.OweOrdered("a"));
        Assert.Equal(coins, model.OwedCoin);

        var next = Load();
        Assert.False(next.OweOrdered("a"));
        Assert.True(next.IsAllRewardClaimed());
        Assert.False(next.OweOrdered("b"));
        Assert.Equal(coins * 2, Load().OwedCoin);
    }

    private static PiggybankRoundReward Find(EPiggybankPurchaseType type, int round) =>
        new(50, 1, type == EPiggybankPurchaseType.IAP ? [100] : [30, 30, 40]);

    private static PiggybankModel Load() => new(PiggybankModel.Load(), Find, 3);

    private static PiggybankModel Model(PiggybankRoundReward round, int order = 1) =>
        new(new PiggybankState { RewardOrder = order, TargetStage = 1 }, (_, _) => round, 3);

    private static PiggybankModel Full(EPiggybankPurchaseType type = EPiggybankPurchaseType.RV)
    {
        var model = Load();
        model.StartRound(type, stage: 4, new DateTime(2026, 6, 1));
        model.SetAccumulateCoin(1_000_000);
        model.ChangeStateFlag(EStateType.PurchaseTime);
        return model;
    }
}
