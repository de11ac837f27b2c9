using Coilrun.Luckyspin;
using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Engine;
using Ostrel.LaunchOps.Analytics;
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
        DataBase.Parse<RemoteConfig>("""[{"key": "key"}, {"key": "LS_RL_N_COUNT", "value": "2"}, {"key": "LS_RL_N_COOLTIME", "value": "5"}]""");
    }

    public void Dispose() => _host.Dispose();

    /// <summary>The prize and the file that promises it can't be written at once.</summary>
    [Theory]
    [InlineData(ELuckyspinReward.Coin_StageBased)]
    [InlineData(ELuckyspinReward.Gem)]
    [InlineData(ELuckyspinReward.Skin_Random)]
    [InlineData(ELuckyspinReward.Upgrade_Speed)]
    public void A_game_that_ends_in_the_middle_of_a_grant_knows_whether_it_was_paid(ELuckyspinReward type)
    {
        CreateWheel(type);
        new LuckyspinModel().Spin(ELuckyspinGrade.Normal, isRV: false);
        for (int start = 0; start < 2; start++)
        {
            var next = new LuckyspinModel();
            var found = next.TakeFound();
            Assert.Equal((type, 3), (found!.RewardType, found.RewardValue));
            next.BeginGrant(found);
        }

        Grant(type);
        Assert.Null(new LuckyspinModel().TakeFound());
    }

    [Fact]
    public void A_wheel_rests_between_two_spins_but_never_into_the_next_day()
    {
        CreateWheel(ELuckyspinReward.Gem);
        var model = new LuckyspinModel();
        Assert.NotNull(model.Spin(ELuckyspinGrade.Normal, isRV: false));
        Assert.Equal(ELuckyspinResult.Cooling, model.CheckSpinable(ELuckyspinGrade.Normal));
        _host.Run(5 * 60);
        Assert.NotNull(model.Spin(ELuckyspinGrade.Normal, isRV: false));
        Assert.Equal(ELuckyspinResult.NotEnoughCount, model.CheckSpinable(ELuckyspinGrade.Normal));
        Assert.Equal(ELuckyspinResult.NotEnoughCount, new LuckyspinModel().CheckSpinable(ELuckyspinGrade.Normal));
        // The special one, which would be next, isn't in this table.
        Assert.Equal(ELuckyspinGrade.Normal, model.GetSpinableGradeType());
    }

    private static void CreateWheel(ELuckyspinReward type)
    {
        DataBase.Parse<LuckyspinRouletteData>("""[{"id": "row"}, {"id": 1, "unique_id": 1, "grade": 1, "cost_type": 1, "reward_group_id": 1, "ct_group": 1}]""");
        DataBase.Parse<LuckyspinItemData>($$"""
            [{"id": "row"}, {"id": 1, "unique_id": 1, "reward_group_id": 1, "order": 1, "reward_type": {{(int)type}}, "reward_value": 3, "weight": 1, "ct_group": 1}]
            """);
        LuckyspinRouletteData.SetUserGroup(1);
        LuckyspinItemData.SetUserGroup(1);
    }

    private static void Grant(ELuckyspinReward type)
    {
        var source = new SourceInfo(ECurrencySource.LuckySpin);
        if (type == ELuckyspinReward.Coin_StageBased) UserDataManager.Wallet.UpdateCoin(5, source);
        if (type == ELuckyspinReward.Gem) UserDataManager.Wallet.UpdateGem(5, source);
        if (type == ELuckyspinReward.Skin_Random) SkinShopManager.Instance.PurchaseSkin(7, equip: false);
        if (type == ELuckyspinReward.Upgrade_Speed) UserDataManager.Upgrade.AddValue(EUpgradeType.Speed, 1, autoSave: true);
    }
}
