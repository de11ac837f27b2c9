using Coilrun.Ability;
using Coilrun.CoinReward;
using Coilrun.Upgrade;
using Coilrun.UserData;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.Upgrade;

/// <summary>What upgrades cost, and what they are worth in coins and in seconds of a boost.</summary>
public sealed class UpgradeWorthTests
{
    [Theory]
    [InlineData(0, 0, 0, 700, 1_500, 0)]
    [InlineData(1, 0, 0, 1_400, 1_999, 0)] // a third is whole coins
    [InlineData(2, 5, 50, 2_100, 30_000, 5)]
    [InlineData(150, 100, 150, 105_700, 201_499, 12.5)] // from the 101st on a level lasts half as long
    [InlineData(0, 0, 1_000, 700, 501_499, 24.75)] // and never less than a tenth
    [InlineData(0, 0, 10_000, 700, 5_001_499, 114.75)]
    public void Levels_have_their_price_and_their_worth(int level, int speed, int item, long price, long coins, float seconds)
    {
        using var host = TestHost.Start().WithTables();
        DataBase.Get<RemoteConfig>(RemoteConfig.CT_UPGRADE_DF_VALUE)!.value = "700";
        DataBase.SetInitialized();
        UserDataManager.Init();
        UserDataManager.Upgrade.SetValue(EUpgradeType.Level, level, autoSave: false);
        UserDataManager.Upgrade.SetValue(EUpgradeType.Speed, speed, autoSave: false);
        UserDataManager.Upgrade.SetValue(EUpgradeType.Item, item, autoSave: false);
        Assert.Equal(price, UpgradeManager.Instance.GetPrice(EUpgradeType.Level));
        Assert.Equal(coins, CoinRewardManager.Instance.GetValue(ECoinRewardType.UpgradeBased));
        Assert.Equal(seconds, LevelBasedBuffTable.ExtraDuration(item), 1e-3f);
    }
}
