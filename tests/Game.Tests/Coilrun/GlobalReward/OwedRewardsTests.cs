/*
 * Checks the saved list of owed rewards against games that stopped at different points of a grant.
 * An entry can carry Before, the player's count when the grant began, and a new OwedRewards
 * compares it with the present count to decide whether the first reward was paid. The helpers play
 * the parts in order: Owe saves rewards, BeginNext marks the first as begun, Grant pays it, and
 * Left starts anew and tells what remains.
 */
using Coilrun.BoostItem;
using Coilrun.GlobalReward;
using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.GlobalReward;

public sealed class OwedRewardsTests : IDisposable
{
    private static readonly SourceInfo Source = new(ECurrencySource.Mission, "daily", 3);

    private readonly Host _host = TestHost.Start();

    public OwedRewardsTests()
    {
        UserDataManager.Init();
        // One skin with id 7 is enough, because Grant buys exactly that one.
        DataBase.Parse<SkinData>("""[{"id": "skin"}, {"id": 7}]""");
        SkinManager.Instance.Init();
    }

    /// <summary>An older version wrote a reward and the list of what is owed one after the other. However it ended, it is paid once.</summary>
    [Theory]
    [InlineData(EGlobalRewardType.Coin_Fixed)]
    [InlineData(EGlobalRewardType.Gem)]
    [InlineData(EGlobalRewardType.BoostItem_Speed)]
    [InlineData(EGlobalRewardType.RandomSkin_Rare)]
    public void A_game_that_ends_in_the_middle_of_a_grant_knows_whether_it_was_paid(EGlobalRewardType type)
    {
        Owe(type, EGlobalRewardType.NoAds);
        BeginNext();
        // The grant was begun but the count has not moved, so both rewards are still owed. After
        // Grant the count is above the mark, and only NoAds is left.
        Assert.Equal([type, EGlobalRewardType.NoAds], Left());

        BeginNext();
        Grant(type);
        Assert.Equal([EGlobalRewardType.NoAds], Left());
    }

    [Fact]
    public void A_game_that_ends_in_every_grant_pays_each_once()
    {
        EGlobalRewardType[] types = [EGlobalRewardType.Coin_Fixed, EGlobalRewardType.Gem, EGlobalRewardType.BoostItem_Speed];
        Owe(types);
        for (int paid = 0; paid < types.Length; paid++)
        {
            // Each round drops one reward for good. This also saves the shortened list, so that
            // BeginNext below marks the next reward and not the one already paid.
            Assert.Equal(types[paid..], Left());
            BeginNext();
            Grant(types[paid]);
        }

        Assert.Null(new OwedRewards().TakeForLater());
    }

    [Fact]
    public void What_is_earned_after_a_start_pays_nothing_whose_grant_began_before_it()
    {
        Owe(EGlobalRewardType.Coin_Fixed);
        BeginNext();
        // A start settles the open question: the count had not moved, so the reward is unpaid and
        // its mark is void. Coins earned afterwards must therefore not count as its payment.
        _ = new OwedRewards();
        Grant(EGlobalRewardType.Coin_Fixed);
        Assert.Equal([EGlobalRewardType.Coin_Fixed], Left());
    }

    [Fact]
    public void What_came_in_from_elsewhere_pays_nothing_that_is_owed()
    {
        Owe(EGlobalRewardType.Coin_Fixed);
        // No grant was begun, so there is no mark, and 5 coins from elsewhere prove nothing even
        // though the amount is the same.
        Grant(EGlobalRewardType.Coin_Fixed);
        var found = new OwedRewards().TakeForLater();
        Assert.Equal((Source, 5), (found!.Source, found.Rewards[0].Value));
    }

    public void Dispose() => _host.Dispose();

    private static void Owe(params EGlobalRewardType[] types) =>
        new OwedRewards().Add(types.Select(static type => GlobalRewardInst.CreateRawReward(type, 5, 0)), Source);

    // An older version that went as far as the next grant.
    private static void BeginNext()
    {
        var saved = new SaveFile<List<OwedReward>>("global_reward_owed", ESaveStyle.Plain);
        var all = saved.Load();
        // Only the first reward of the first entry is marked, since rewards are granted in order.
        // The list must not be empty here.
        all[0].Before = OwedRewards.CountOf(all[0].Rewards[0].RewardType);
        saved.Save(all);
    }

    /// <summary>
    /// Taking the rewards does not empty the saved list, so the tests can go on with it afterwards.
    /// It fails when nothing is owed, which is why that case is checked directly on TakeForLater.
    /// </summary>
    private static IEnumerable<EGlobalRewardType> Left() => new OwedRewards().TakeForLater()!.Rewards.Select(reward => reward.RewardType);

    /// <summary>
    /// Pays past the owed list, as if the game had stopped before updating it. Kinds without a line
    /// here, such as NoAds, are never granted by these tests.
    /// </summary>
    private static void Grant(EGlobalRewardType type)
    {
        if (type == EGlobalRewardType.Coin_Fixed) UserDataManager.Wallet.UpdateCoin(5, Source);
        if (type == EGlobalRewardType.Gem) UserDataManager.Wallet.UpdateGem(5, Source);
        if (type == EGlobalRewardType.BoostItem_Speed) BoostItemManager.Instance.AddItemCount(EBoostType.Speed, 5);
        if (type == EGlobalRewardType.RandomSkin_Rare) SkinShopManager.Instance.PurchaseSkin(7, equip: false);
    }
}
