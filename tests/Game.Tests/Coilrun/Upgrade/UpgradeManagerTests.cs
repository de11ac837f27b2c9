/*
 * Buys upgrades in a running game and reads the level, the wallet and the snake's stat back from
 * the singletons. Home comes first in each test, because it starts the run that those singletons
 * serve; GiveCoins then sets the balance that decides whether TryUpgrade takes coins or falls back
 * on a video.
 */
using Coilrun.Upgrade;
using Coilrun.UserData;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.Upgrade;

/// <summary>An upgrade is paid once, by coins or a video, and at once the snake shows it.</summary>
public sealed class UpgradeManagerTests
{
    private static UpgradeManager Upgrades => UpgradeManager.Instance;

    [Fact]
    public void Coins_buy_a_level_that_the_snake_starts_with()
    {
        using var run = Home();
        GiveCoins(Upgrades.GetPrice(EUpgradeType.Level));
        Upgrades.TryUpgrade(EUpgradeType.Level);
        Assert.Equal((1, 0L), (Upgrades.GetUpgradeValue(EUpgradeType.Level), UserDataManager.Wallet.Coin));
        // Upgrade value 1 already shows as level 2 on the snake that waits at home, before
        // StartMatch.
        Assert.Equal(2, run.Match!.Player.BaseStat.Level);
        run.StartMatch();
        run.Run(1);
        Assert.True(run.Match!.Player.BaseStat.Level >= 2);
        Assert.Empty(run.Errors);
    }

    [Theory]
    [InlineData("", "Finish", 1)]
    [InlineData("", "Close", 0)]
    [InlineData("rewarded=fails", null, 0)]
    public void Whoever_lacks_a_coin_gets_the_level_for_a_video(string adFaults, string? pressedOnCard, int levels)
    {
        using var run = Home(adFaults);
        // One coin short of the price, so only the video can give the level. The same number is
        // expected at the end, as a video must leave the coins alone.
        long coins = Upgrades.GetPrice(EUpgradeType.Speed) - 1;
        GiveCoins(coins);
        Upgrades.TryUpgrade(EUpgradeType.Speed);
        if (pressedOnCard is not null) run.Press(pressedOnCard);
        run.Run(1);
        Assert.Equal((levels, coins), (Upgrades.GetUpgradeValue(EUpgradeType.Speed), UserDataManager.Wallet.Coin));
    }

    [Fact]
    public void A_video_that_was_watched_counts_also_when_the_window_closes_on_it()
    {
        using var run = Home();
        Upgrades.TryUpgrade(EUpgradeType.Item);
        // Finish is waited for but not pressed, so the level has to come from quitting itself.
        run.RunUntil(() => run.IsShown("Finish"), 20);
        run.Host.Quit();
        Assert.Equal(1, Upgrades.GetUpgradeValue(EUpgradeType.Item));
    }

    [Fact]
    public void Whoever_has_the_coins_is_reminded_now_and_then_and_not_for_ever()
    {
        using var run = Home(remote: new() { ["UP_REMIND_FIRST_ATTEMPT"] = "1", ["UP_REMIND_COUNT"] = "2", ["UP_REMIND_ATTEMPT"] = "3" });
        Assert.False(Upgrades.TryShowRemindGuide());
        GiveCoins(1_000_000);
        // Calls 1 and 5 remind, with three refusals between them, and then the count of 2 is used
        // up. The call before the coins came took nothing from that count.
        Assert.Equal([true, false, false, false, true, false, false, false, false, false], Enumerable.Range(0, 10).Select(static _ => Upgrades.TryShowRemindGuide()));
    }

    private static GameRun Home(string adFaults = "", Dictionary<string, string>? remote = null)
    {
        var run = new GameRun(adFaults: adFaults, remote: remote);
        GameRun.EnterLobbyAfter(matches: 1);
        run.Run(2);
        // The snake at home eats coins.
        run.Match!.Player.SceneObject.SetActive(false);
        return run;
    }

    /// <summary>
    /// Sets the balance instead of adding to it: with 50 in the wallet and 700 asked for, it sends
    /// 650, and a negative amount when the wallet holds more.
    /// </summary>
    private static void GiveCoins(long coins) => UserDataManager.Wallet.UpdateCoin(
        coins - UserDataManager.Wallet.Coin, new SourceInfo(ECurrencySource.Mission));
}
