/*
 * Starts a host with chosen remote values and asks the reward calculator and the test group what
 * they make of them. Hosts within one test share the folder, so what one saves the next one finds,
 * while each test has a folder of its own. The clock is set by hand, which keeps the cut-off cases
 * independent of the day they run on.
 */
using Coilrun.CoinReward;
using Coilrun.UserData;
using Engine;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.CoinReward;

/// <summary>What matches pay by the rules that are being tried out, and to whom.</summary>
public sealed class CurrencyRewardTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("rewards-");

    public void Dispose() => _folder.Delete(recursive: true);

    [Theory]
    [InlineData(EGameOverReason.Success, 120, 0, 110)] // the boss's level, and half of what the player was ahead
    [InlineData(EGameOverReason.Fail_By_Boss, 30, 0, 60)]
    [InlineData(EGameOverReason.Fail_By_Enemy, 30, 100, 100)]
    public void Coins_follow_the_levels(EGameOverReason reason, int playerLevel, int least, long coins)
    {
        using var host = Start((RemoteConfig.CT_COIN_MIN, least));
        // A failure pays 200 percent of the player's level: 30 gives 60. Against the boss that
        // stands; in the last case the least amount of 100 lifts it.
        Assert.Equal(coins, CurrencyRewardCalculator.GetFinalRewardCoin(reason, playerLevel, bossLevel: 100, multiplier: 0, bonusCoin: 0));
    }

    [Fact]
    public void The_first_failures_bring_more_gems_however_often_the_game_is_started_between()
    {
        var gems = new List<long>();
        for (int failure = 1; failure <= 5; failure++)
        {
            // A new host for each failure, so the number of earlier ones has to come from the
            // save. The first three pay 5 and the talent's 2, the fourth 1 and 2. For the fifth
            // the amount is 0, and the 2 are dropped as well.
            using var host = Start((RemoteConfig.CT_GEM_AMOUNT_FAIL, failure == 5 ? 0 : 1));
            gems.Add(CurrencyRewardCalculator.GetFinalRewardGem(EGameOverReason.Fail_By_Enemy, bonusGem: 2));
        }

        // Where a failure brings nothing, a talent adds nothing.
        Assert.Equal([7, 7, 7, 3, 0], gems);
    }

    [Theory]
    [InlineData(1, "2026/01/01/00/00", true)]
    [InlineData(1, "2027/01/01/00/00", false)]
    [InlineData(0, "2026/01/01/00/00", false)]
    public void Only_players_who_came_after_the_cut_off_take_part(int isOn, string cutOff, bool takesPart)
    {
        using var host = Start((RemoteConfig.AB_CT, isOn), (RemoteConfig.CT_CUTOF_DATE, cutOff));
        // The host's clock stands between the two cut-offs, so this new player came after the
        // first and before the second. With the switch at 0 the date makes no difference.
        Assert.Equal(takesPart, CurrencyTestHelper.IsTestGroup);
    }

    private Host Start(params (string Key, object Value)[] remote)
    {
        var host = new Host(new HostOptions
        {
            FailuresStop = true,
            DataFolder = _folder.FullName,
            DeviceClock = new SteppedDeviceClock(new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc)),
        }).WithTables();
        // The test's own values come last and so win over the defaults. A key must have a row in
        // the table already, as its value is replaced there.
        foreach (var (key, value) in ((string Key, object Value)[])
        [
            (RemoteConfig.CT_COIN_PERCENT_CLEAR, 50), (RemoteConfig.CT_COIN_PERCENT_FAIL, 200),
            (RemoteConfig.CT_GEM_FTUE_COUNT, 3), (RemoteConfig.CT_GEM_FTUE_AMOUNT, 5), .. remote,
        ])
            DataBase.Get<RemoteConfig>(key)!.value = $"{value}";
        // From here on the values are read: the tables are declared ready, then the user data, the
        // test group and the calculator are set up in that order.
        DataBase.SetInitialized();
        UserDataManager.Init();
        CurrencyTestHelper.Init();
        CurrencyRewardCalculator.Init();
        return host;
    }
}
