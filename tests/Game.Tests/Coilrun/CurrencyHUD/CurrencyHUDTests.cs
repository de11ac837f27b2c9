/*
 * Checks the coin and gem counters: the number they end on, who decides whether they are shown,
 * where their plus button leads, and how amounts are shortened. Screens state their wish with
 * Apply under a name and take it back with Revert, and the manager keeps these wishes as a stack.
 * The stack is tested through the lines it logs, the counters themselves in a GameRun.
 */
using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.Lobby;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.CurrencyHUD;

public class CurrencyHUDTests
{
    [Fact]
    public void The_counter_ends_on_the_exact_amount_after_several_changes_at_once()
    {
        using var run = new GameRun();
        // A new player doesn't see them yet.
        CurrencyHUDManager.Instance.Apply(EHUDState.Show_Shortcut_Off_Setting_Off, nameof(CurrencyHUDTests));
        var gems = run.Host.FindAll<GemHUD>().Single().ValueTMP!;
        var source = new SourceInfo(ECurrencySource.Etc);
        // Above this a 32-bit float counts only every second number.
        UserDataManager.Wallet.UpdateGem(16_777_216, source);
        UserDataManager.Wallet.UpdateGem(4, source);
        UserDataManager.Wallet.UpdateGem(-1, source);
        run.Run(3);
        Assert.Equal("16777219", gems.Value);
    }

    [Fact]
    public void Each_screen_leaves_the_counters_as_it_found_them()
    {
        using var host = TestHost.Start();
        var lines = host.Lines(ELogKind.Info);
        var manager = CurrencyHUDManager.Instance;
        // Nothing has been applied yet; this has to be reported and leave the stack usable.
        manager.Revert("A");
        manager.Apply(EHUDState.Show_Shortcut_On_Setting_On, "A");
        manager.Apply(EHUDState.Hide, "B");
        manager.Revert("B");
        // Each line gives the number of wishes, the state that now holds, the name in the call,
        // and in brackets the states beneath it, down to the Hide at the bottom.
        string[] told =
        [
            "0 / A 스택 카운트가 0입니다!!",
            "1 / Show_Shortcut_On_Setting_On / A (Hide)",
            "2 / Hide / B (Show_Shortcut_On_Setting_On,Hide)",
            "1 / Show_Shortcut_On_Setting_On / B (Hide)",
        ];
        // Lines may have something in front, so their ends are compared. Zip stops at the shorter
        // list, which is why the count is checked as well.
        Assert.All(told.Zip(lines), static pair => Assert.EndsWith(pair.First, pair.Second));
        Assert.Equal(told.Length, lines.Count);
    }

    /// <summary>A popup may fade away while what it led to is open already.</summary>
    [Fact]
    public void A_screen_that_leaves_late_takes_back_its_own_wish()
    {
        using var host = TestHost.Start();
        var lines = host.Lines(ELogKind.Info);
        var manager = CurrencyHUDManager.Instance;
        manager.Apply(EHUDState.Show_Shortcut_On_Setting_On, "Home");
        manager.Apply(EHUDState.Show_Shortcut_Off_Setting_On, "Popup");
        manager.Apply(EHUDState.Show_Shortcut_Off_Setting_Off, "Shop");
        // Popup lies in the middle of the stack. Its wish is taken out from there, and Shop, on
        // top, still holds.
        manager.Revert("Popup");
        Assert.Contains("/ Show_Shortcut_Off_Setting_Off /", lines[^1]);
        // A name that isn't on the stack takes off the newest wish, here that of Shop, and Home's
        // is back in force.
        manager.Revert("Unknown");
        Assert.Contains("/ Show_Shortcut_On_Setting_On /", lines[^1]);
    }

    [Fact]
    public void The_counters_lead_nobody_away_from_a_guide()
    {
        using var run = new GameRun();
        CurrencyHUDManager.Instance.Apply(EHUDState.Show_Shortcut_On_Setting_On, nameof(CurrencyHUDTests));
        // While the overlay is up, the same press has to leave the lobby on its tab; once it is
        // cleared, the press leads to the shop.
        FocusOverlayHelper.Apply(run.Host.FindAll<HomeView>().Single().SceneObject, 0.8f);
        run.Press("CoinHUD/Plus");
        Assert.Equal(ELobbyButtonType.Home, LobbyManager.Instance.FocusButtonType);
        FocusOverlayHelper.Clear();
        run.Press("CoinHUD/Plus");
        Assert.Equal(ELobbyButtonType.Shop, LobbyManager.Instance.FocusButtonType);
    }

    [Theory]
    [InlineData(0.05)]
    [InlineData(0.1)]
    public void Two_quick_presses_leave_the_counter_as_large_as_it_was(double between)
    {
        using var run = new GameRun();
        CurrencyHUDManager.Instance.Apply(EHUDState.Show_Shortcut_On_Setting_On, nameof(CurrencyHUDTests));
        run.Run(1);
        var counter = run.Host.FindAll<CoinHUD>().Single();
        counter.OnClickShortcut();
        run.Run(between);
        // Makes sure that the second press comes while the counter is still enlarged. If it took
        // that size for the normal one, the counter would stay too large.
        Assert.True(counter.Transform.LocalScale.X > 1);
        counter.OnClickShortcut();
        run.Run(1);
        Assert.Equal(Vector3.One, counter.Transform.LocalScale);
    }

    /// <summary>
    /// Below a thousand the number stands as it is, negative ones too. Above, the value before
    /// rounding decides on the decimals: 9.999 has two and becomes 10.00, 99.999 has one and
    /// becomes 100.0, and from a hundred on the rest is cut off, so 999,999 is 999K. Millions are
    /// the largest unit, hence 1234M.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(-5, "-5")]
    [InlineData(999, "999")]
    [InlineData(1_234, "1.23K")]
    [InlineData(9_999, "10.00K")]
    [InlineData(99_999, "100.0K")]
    [InlineData(999_999, "999K")]
    [InlineData(12_345_678, "12.3M")]
    [InlineData(1_234_567_890, "1234M")]
    public void Large_amounts_are_written_short(long amount, string text) =>
        Assert.Equal(text, CurrencyHUDManager.GetCurrencyUnit(amount));
}
