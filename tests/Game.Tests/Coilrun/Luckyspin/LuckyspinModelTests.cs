/*
 * Tests LuckyspinModel on small tables that are parsed here from JSON. One test hands prizes from
 * an old save over to OwedRewards, the other takes a normal wheel through its rest and its daily
 * limit. The constructor prepares user data, skins and remote values, and each test calls
 * CreateWheel before it makes a model.
 */
using Coilrun.GlobalReward;
using Coilrun.Luckyspin;
using Coilrun.Skin;
using Coilrun.UserData;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.Luckyspin;

public sealed class LuckyspinModelTests : IDisposable
{
    private readonly Host _host = TestHost.Start();

    public LuckyspinModelTests()
    {
        UserDataManager.Init();
        DataBase.Parse<SkinData>("""[{"id": "skin"}, {"id": 7}]""");
        SkinManager.Instance.Init();
        // Allows two normal spins a day with a rest of 5 minutes between them, which the test of
        // the rest passes with 5 * 60 seconds.
        DataBase.Parse<RemoteConfig>("""[{"key": "key"}, {"key": "LS_RL_N_COUNT", "value": "2"}, {"key": "LS_RL_N_COOLTIME", "value": "5"}]""");
    }

    public void Dispose() => _host.Dispose();

    /// <summary>An older version kept its prizes here, and noted what the player had before it paid one.</summary>
    [Theory]
    [InlineData(ELuckyspinReward.Coin_StageBased, EGlobalRewardType.Coin_Fixed)]
    [InlineData(ELuckyspinReward.Gem, EGlobalRewardType.Gem)]
    [InlineData(ELuckyspinReward.Skin_Random, EGlobalRewardType.RandomSkin_Epic)]
    [InlineData(ELuckyspinReward.Upgrade_Speed, EGlobalRewardType.Upgrade_Speed)]
    public void A_prize_that_an_older_version_owed_comes_once(ELuckyspinReward type, EGlobalRewardType reward)
    {
        CreateWheel(type);
        string prize = $$"""{"item_id":"1", "reward_type":"{{(int)type}}", "reward_value":"3", "is_rv":"true", "before":""";
        long had = OwedRewards.CountOf(reward);
        // The three prizes differ only in before: -1, just what the player has now, and two less
        // than that. The loop below expects two of them to be owed.
        FileSaveUtil.Save("luckyspin", $$"""{"won_items":[{{prize}}"-1"}, {{prize}}"{{had}}"}, {{prize}}"{{had - 2}}"}]}""", true, true);
        _ = new LuckyspinModel();
        // The second model starts from what the first one left behind. Prizes still in the old
        // save would be owed again, and the last TakeForLater would find one.
        _ = new LuckyspinModel();
        var owed = new OwedRewards();
        for (int left = 2; left > 0; left--)
        {
            var found = owed.TakeForLater()!;
            Assert.Equal((reward, ECurrencySource.RVReward), (found.Rewards[0].RewardType, found.Source.Source));
        }

        Assert.Null(owed.TakeForLater());
    }

    [Fact]
    public void A_wheel_rests_between_two_spins_but_never_into_the_next_day()
    {
        CreateWheel(ELuckyspinReward.Gem);
        var model = new LuckyspinModel();
        Assert.NotNull(model.Spin(ELuckyspinGrade.Normal));
        Assert.Equal(ELuckyspinResult.Cooling, model.CheckSpinable(ELuckyspinGrade.Normal));
        _host.Run(5 * 60);
        Assert.NotNull(model.Spin(ELuckyspinGrade.Normal));
        // The wheel has just turned and would rest as well, but the used-up count is what
        // CheckSpinable tells first.
        Assert.Equal(ELuckyspinResult.NotEnoughCount, model.CheckSpinable(ELuckyspinGrade.Normal));
        // A new model knows of both spins, too, so they don't live in the first one alone.
        Assert.Equal(ELuckyspinResult.NotEnoughCount, new LuckyspinModel().CheckSpinable(ELuckyspinGrade.Normal));
        // The special one, which would be next, isn't in this table.
        Assert.Equal(ELuckyspinGrade.Normal, model.GetSpinableGradeType());
    }

    /// <summary>
    /// Makes one wheel with a single item, so that each spin can only give the prize of this type.
    /// Both rows have the ct_group 1 that SetUserGroup is given.
    /// </summary>
    private static void CreateWheel(ELuckyspinReward type)
    {
        DataBase.Parse<LuckyspinRouletteData>("""[{"id": "row"}, {"id": 1, "unique_id": 1, "grade": 1, "cost_type": 1, "reward_group_id": 1, "ct_group": 1}]""");
        DataBase.Parse<LuckyspinItemData>($$"""
            [{"id": "row"}, {"id": 1, "unique_id": 1, "reward_group_id": 1, "order": 1, "reward_type": {{(int)type}}, "reward_value": 3, "weight": 1, "ct_group": 1}]
            """);
        LuckyspinRouletteData.SetUserGroup(1);
        LuckyspinItemData.SetUserGroup(1);
    }
}
