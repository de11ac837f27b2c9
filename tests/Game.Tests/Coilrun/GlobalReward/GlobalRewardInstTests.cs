/*
 * Checks how a reward settles its amount when it is created, and that the settled amount survives
 * saving. Amounts based on the player's stage read the user data, which the constructor therefore
 * initialises after the host has started.
 */
using Coilrun.GlobalReward;
using Coilrun.UserData;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.GlobalReward;

public sealed class GlobalRewardInstTests : IDisposable
{
    private readonly Host _host = TestHost.Start();

    public GlobalRewardInstTests() => UserDataManager.Init();

    /// <summary>Everything that was ever paid by percentages was counted with these digits.</summary>
    [Theory]
    [InlineData(10, 120, 8399)]
    [InlineData(2, 50, 1500)]
    public void Coins_that_grow_with_the_player_are_counted_in_single_precision(int stage, int percent, long coins)
    {
        // The stage has to be set first, because the amount is fixed when the reward is created.
        // An expected 8399, one short of a round number, shows the rounding: a more precise
        // calculation could pay a different sum.
        UserDataManager.Stage.SetStage_Cheat(stage);
        var reward = GlobalRewardInst.CreateCommonReward(EGlobalRewardType.Coin_StageBased, percent);
        Assert.Equal((percent, percent, coins), (reward.ValueMin, reward.ValueMax, reward.Value));
    }

    [Fact]
    public void An_amount_is_drawn_below_its_upper_end_and_a_range_of_one_is_that_one()
    {
        // With 200 draws from three values, missing one by chance is practically impossible if
        // they are equally likely.
        var drawn = Enumerable.Range(0, 200)
            .Select(static _ => GlobalRewardInst.CreateRangeReward(EGlobalRewardType.Gem, 10, 13).Value).Distinct().Order();
        Assert.Equal([10, 11, 12], drawn);
        Assert.Equal(10, GlobalRewardInst.CreateRangeReward(EGlobalRewardType.Gem, 10, 10).Value);
    }

    [Fact]
    public void A_saved_reward_is_the_same_when_it_is_read()
    {
        var file = new SaveFile<List<GlobalRewardInst>>("rewards");
        var (range, skin) = (GlobalRewardInst.CreateRangeReward(EGlobalRewardType.Coin_StageBased, 50, 90), GlobalRewardInst.CreateSkinReward(1, 7));
        file.Save([range, skin]);
        // The amount of the range reward was drawn at creation, so reading it must not draw again.
        // Describe returns tuples, which compare by value, where two reward objects might not.
        Assert.Equal([Describe(range), Describe(skin)], file.Load().Select(Describe));

        static object Describe(GlobalRewardInst reward) =>
            (reward.RewardType, reward.ValueMin, reward.ValueMax, reward.Value, reward.Identifier);
    }

    public void Dispose() => _host.Dispose();
}
