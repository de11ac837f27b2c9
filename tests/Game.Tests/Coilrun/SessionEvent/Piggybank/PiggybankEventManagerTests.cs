/*
 * Drives the piggybank rounds through the manager singleton, with a clock that the tests move by
 * stepping the host. Start builds a host on the temporary folder, writes the purchase type and
 * round count into the remote settings, and then initialises user data and the manager.
 * TryStartEvent is what moves a bank on once time has passed or coins have come in. Tests that
 * start a second host on the same folder imitate a restart, so the first must be disposed before
 * it.
 */
using Coilrun.CoinReward;
using Coilrun.Field;
using Coilrun.SessionEvent.Piggybank;
using Coilrun.UserData;
using Engine;
using Ostrel.Statics;
using static Coilrun.SessionEvent.Piggybank.PiggybankModel;

namespace Game.Tests.Coilrun.SessionEvent.Piggybank;

/// <summary>The course of the rounds, without any screens.</summary>
public sealed class PiggybankEventManagerTests : IDisposable
{
    private const double Days = 24 * 3600; // seconds
    /// <summary>
    /// One call with this amount fills the bank, although only a share of it is credited.
    /// </summary>
    private const long Plenty = 1_000_000;

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("piggy-");

    private static PiggybankEventManager Manager => PiggybankEventManager.Instance;

    private static PiggybankModel Bank => Manager.GetModel()!;

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void What_comes_in_ahead_of_the_first_round_is_in_no_other()
    {
        using var host = Start();
        Assert.True(Manager.TryAddCoin(Plenty) > 0);
        Assert.Equal((EStateType.PurchaseTime, 100), (Bank.ProgressState, Bank.GetCurrAccumulatePercent()));
        // It has never been seen: the lobby presents it.
        Assert.Equal((true, false), (Manager.TryStartEvent(), Manager.TryStartEvent()));

        // Thirty days outlast both the purchase time and the break, so a single call opens round
        // 2, and the coins from before are gone.
        host.Step(30 * Days);
        Assert.Equal((true, false), (Manager.TryStartEvent(), Manager.TryStartEvent()));
        Assert.Equal((2, EStateType.Collecting, 0), (Bank.CurrRound, Bank.ProgressState, Bank.CurrAccumulateCoin));
    }

    [Fact]
    public void Before_the_first_round_its_goal_stays_open_also_after_a_restart()
    {
        // This host is disposed at the end of the line, so the next one reads the bank from disk.
        using (Start()) Bank.IncreaseTryCount();
        using var host = Start();
        Assert.Equal(0, Bank.CurrTargetCoin);
        UserDataManager.Stage.SetStage_Cheat(20);
        Manager.TryStartEvent();
        // The goal is fixed only when the round starts, from the stage reached by then: a whole
        // multiple of what stage 20 pays.
        Assert.Equal(0, Bank.CurrTargetCoin % CoinRewardManager.Instance.GetValue(ECoinRewardType.StageBased, 20));
    }

    [Fact]
    public void A_round_keeps_its_kind_until_its_break_is_over()
    {
        using (Start(EPiggybankPurchaseType.RV)) Manager.TryStartEvent();
        using var host = Start(EPiggybankPurchaseType.IAP);
        Assert.Equal((false, EPiggybankPurchaseType.RV), (Manager.TryStartEvent(), Bank.PurchaseType));
        Manager.TryAddCoin(Plenty);
        // One second past the purchase time the break has begun but is not over, so the new
        // setting must not take effect yet.
        host.Step(Bank.GetLeftPurchaseTime().TotalSeconds + 1);
        Assert.Equal((false, EPiggybankPurchaseType.RV), (Manager.TryStartEvent(), Bank.PurchaseType));
        host.Step(30 * Days);
        Assert.Equal((true, EPiggybankPurchaseType.IAP), (Manager.TryStartEvent(), Bank.PurchaseType));
    }

    [Fact]
    public void A_break_that_began_while_the_clock_was_years_ahead_is_over()
    {
        // The break is saved with times in 2030. Back in 2026 these lie in the future, and waiting
        // for them would lock the bank for years.
        using (var ahead = Start(year: 2030))
        {
            Manager.TryStartEvent();
            Manager.TryAddCoin(Plenty);
            ahead.Step(Bank.GetLeftPurchaseTime().TotalSeconds + 1);
            Manager.TryStartEvent();
            Bank.MarkAutoLastOffer();
            Assert.Equal((false, EStateType.BreakTime), (Manager.TryStartEvent(), Bank.ProgressState));
        }

        using var host = Start();
        Assert.Equal((true, 2), (Manager.TryStartEvent(), Bank.CurrRound));
    }

    /// <summary>Also when more are wanted than the tables have: an empty bank would never fill.</summary>
    [Theory]
    [InlineData(2, 2)]
    [InlineData(1000, null)]
    public void The_last_round_is_the_last(int wanted, int? rounds)
    {
        using var host = Start(count: wanted);
        // With 2 wanted the setting is the limit; with 1000 the number of rows in the table is.
        for (int round = 1; round <= (rounds ?? PiggybankRVData.Datas.Count); round++)
        {
            Assert.True(Manager.TryStartEvent());
            // Big enough to fill the bank, yet with room for a percentage: multiplied by 100 it is
            // still only a tenth of long.MaxValue.
            Manager.TryAddCoin(long.MaxValue / 1000);
            host.Step(30 * Days);
        }

        Assert.False(Manager.TryStartEvent());
        Assert.Equal((EStateType.Completed, 0), (Bank.ProgressState, Manager.TryAddCoin(Plenty)));
    }

    /// <summary>Of all that a match pays, and once, whoever asks for it.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void A_match_pays_its_share_once_and_from_the_multiplied_coins(int multiplier)
    {
        using var host = Start();
        Manager.TryStartEvent();
        var outcome = new MatchOutcome { Reason = EGameOverReason.Success, Coin = 100, Gem = 0, ShownCoin = 100 };
        // With a multiplier of 3 the share is taken from 300 coins, not 100. The two calls after
        // it must add nothing, so the order matters here.
        outcome.PayMultiplied(multiplier);
        outcome.PayCoin();
        outcome.Pay();
        Assert.Equal(Bank.GetAccumulateCoin(100 * multiplier), Bank.CurrAccumulateCoin);
        Assert.Equal(outcome.PiggybankCoin, Bank.CurrAccumulateCoin);
    }

    private Host Start(EPiggybankPurchaseType type = EPiggybankPurchaseType.RV, int year = 2026, int count = 5)
    {
        var host = new Host(new HostOptions
        {
            FailuresStop = true,
            DataFolder = _folder.FullName,
            DeviceClock = new SteppedDeviceClock(new DateTime(year, 6, 1, 12, 0, 0, DateTimeKind.Utc)),
        }).WithTables();
        // Both settings are written before the manager is initialised, so that it starts with the
        // values the test asked for.
        DataBase.Get<RemoteConfig>(RemoteConfig.PB_TYPE)!.value = $"{(int)type}";
        DataBase.Get<RemoteConfig>(RemoteConfig.PB_COUNT)!.value = $"{count}";
        DataBase.SetInitialized();
        UserDataManager.Init();
        UserDataManager.Stage.SetTotalAttemptCount_Cheat(100);
        CurrencyTestHelper.Init();
        Manager.Init();
        return host;
    }
}
