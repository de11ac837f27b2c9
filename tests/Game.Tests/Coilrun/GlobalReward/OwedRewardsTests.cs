using Coilrun.BoostItem;
using Coilrun.GlobalReward;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Engine;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.GlobalReward;

public sealed class OwedRewardsTests : IDisposable
{
    private static readonly SourceInfo Source = new(ECurrencySource.Mission, "daily", 3);

    private readonly Host _host = TestHost.Start();

    public OwedRewardsTests() => UserDataManager.Init();

    /// <summary>A reward and the list of what is owed are two files. However the game ends, it is paid once.</summary>
    [Theory]
    [InlineData(EGlobalRewardType.Coin_Fixed)]
    [InlineData(EGlobalRewardType.Gem)]
    [InlineData(EGlobalRewardType.BoostItem_Speed)]
    [InlineData(EGlobalRewardType.RandomSkin_Rare)]
    public void A_game_that_ends_in_the_middle_of_a_grant_knows_whether_it_was_paid(EGlobalRewardType type)
    {
        var rewards = new[] { GlobalRewardInst.CreateRawReward(type, 5, 0), GlobalRewardInst.CreateNoAdsReward() };
        var before = new OwedRewards();
        before.Begin(before.Add(rewards, Source));

        Assert.Equal([type, EGlobalRewardType.NoAds], Left());
        Grant(type);
        Assert.Equal([EGlobalRewardType.NoAds], Left());
    }

    [Fact]
    public void What_came_in_from_elsewhere_pays_nothing_that_is_owed()
    {
        new OwedRewards().Add([GlobalRewardInst.CreateRawReward(EGlobalRewardType.Coin_Fixed, 5, 0)], Source);
        Grant(EGlobalRewardType.Coin_Fixed);
        var found = new OwedRewards().TakeFound();
        Assert.Equal((Source, 5), (found!.Source, found.Rewards[0].Value));
    }

    public void Dispose() => _host.Dispose();

    private static IEnumerable<EGlobalRewardType> Left() => new OwedRewards().TakeFound()!.Rewards.Select(reward => reward.RewardType);

    private static void Grant(EGlobalRewardType type)
    {
        if (type == EGlobalRewardType.Coin_Fixed) UserDataManager.Wallet.UpdateCoin(5, Source);
        if (type == EGlobalRewardType.Gem) UserDataManager.Wallet.UpdateGem(5, Source);
        if (type == EGlobalRewardType.BoostItem_Speed) BoostItemManager.Instance.AddItemCount(EBoostType.Speed, 5);
        if (type == EGlobalRewardType.RandomSkin_Rare) SkinShopManager.Instance.PurchaseSkin(7, equip: false);
    }
}
