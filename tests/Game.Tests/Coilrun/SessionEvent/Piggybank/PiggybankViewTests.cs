/*
 * Opens the piggybank screens one at a time and counts how often their callbacks run. Time passes
 * only through Run on the host, so checks before and after a short run show whether a movement is
 * still under way. Several tests destroy the scene object in the middle of a movement: whoever
 * waits for the callback must still get it, and only once.
 */
using System.Numerics;
using Coilrun.SessionEvent.Piggybank.UI;
using Engine;
using Engine.UI;
using Ostrel.Util;
using Samples.Coilrun.SessionEvent.Piggybank;
using static Coilrun.SessionEvent.Piggybank.PiggybankModel;

namespace Game.Tests.Coilrun.SessionEvent.Piggybank;

/// <summary>Coins, the lobby and the end of a match wait for what these screens promise.</summary>
public sealed class PiggybankViewTests : IDisposable
{
    private readonly Host _host = TestHost.Start().WithTables();

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(1, 0)]
    [InlineData(3, 0)]
    [InlineData(1, 0.3)]
    [InlineData(3, 0.3)]
    public void Each_movement_calls_back_once_also_when_the_screen_is_taken_away(int piggies, double secondsUntilGone)
    {
        var view = Open();
        int blows = 0, moves = 0, closings = 0;
        view.Show(SampleBanks.Of(EStateType.PurchaseTime, piggies), () => closings++);
        // Gives the screen time to finish opening before the hammer starts.
        _host.Run(3);
        view.StartBreakPiggy(() => blows++);
        if (secondsUntilGone > 0)
        {
            _host.Run(secondsUntilGone);
            // After 0.3 seconds the hammer is still in the air, so the screen really is taken away
            // before the blow.
            Assert.Equal(0, blows);
            view.SceneObject.Destroy();
        }

        _host.Run(2);
        Assert.Equal(1, blows);
        // In the cases with a delay the view is already destroyed here, and the call must still
        // answer.
        view.MoveToNextReward(() => moves++);
        _host.Run(2);
        // The closing callback has run only where the screen was destroyed; smashing and moving on
        // do not close it.
        Assert.Equal((1, 1, secondsUntilGone > 0 ? 1 : 0), (blows, moves, closings));
    }

    [Theory]
    [InlineData(EStateType.Collecting, true)]
    [InlineData(EStateType.PurchaseTime, false)]
    public void The_main_button_goes_on_while_there_is_nothing_to_smash(EStateType state, bool goesOn)
    {
        int closings = 0;
        var view = Open();
        view.Show(SampleBanks.Of(state), () => closings++);
        _host.Run(3);
        // Only active buttons are searched, so null means that the button is not offered.
        var button = _host.Canvases.FindActive<Button>().Find(static button => button.Name == "BTN_Continue");
        Assert.Equal(goesOn, button is not null);
        button?.Click();
        Assert.Equal(goesOn ? 1 : 0, closings);
    }

    /// <summary>Without a panel it has no way out.</summary>
    [Theory]
    [InlineData(EStateType.ReadyToStart)]
    [InlineData(EStateType.Completed)]
    public void A_bank_with_nothing_to_show_closes_at_once(EStateType state)
    {
        int closings = 0;
        var view = Open();
        view.Show(SampleBanks.Of(state), () => closings++);
        // No time has passed since Show, so the closing must happen within that call.
        Assert.Equal((1, false), (closings, view.IsActiveAndEnabled));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.9)]
    public void The_coins_of_a_match_call_back_once_also_when_its_screen_is_taken_away(double secondsUntilGone)
    {
        var gauge = ObjectUtil.OpenView<PiggybankGauge>("SessionEvent/Piggybank/PiggybankGauge")!;
        gauge.Show(SampleBanks.Of(EStateType.Collecting));
        int calls = 0;
        gauge.ShowCoinEffect(100, () => calls++);
        if (secondsUntilGone > 0)
        {
            _host.Run(secondsUntilGone);
            // At 0.9 seconds the coins have not arrived yet, so the callback that follows comes
            // from a screen that is gone.
            Assert.Equal(0, calls);
            gauge.SceneObject.Destroy();
        }

        _host.Run(5);
        Assert.Equal(1, calls);
    }

    /// <summary>
    /// A loss still sends one coin, and no gain sends seven. The number then rises with the gain,
    /// but 70 and 100 both give 25.
    /// </summary>
    [Theory]
    [InlineData(-50, 1)]
    [InlineData(0, 7)]
    [InlineData(6, 9)]
    [InlineData(70, 25)]
    [InlineData(100, 25)]
    public void The_more_a_match_brings_the_more_coins_fly(int gained, int coins) =>
        Assert.Equal(coins, PiggybankGauge.CountCoins(gained));

    [Fact]
    public void A_coin_arrives_once_and_hides_until_its_next_flight()
    {
        var coin = ObjectUtil.OpenView<PiggybankCoinEffect>("SessionEvent/Piggybank/PiggybankCoinEffect")!;
        int arrivals = 0;
        coin.Init(() => arrivals++);
        coin.Spawn(Vector2.Zero, Vector2.One, 0.1f);
        coin.StartMove(new Vector2(10), 0.3f, 0.1f);
        // The move takes 0.1 seconds of delay and 0.3 of flight, 0.4 together. At 0.35 the coin is
        // still on its way; at 0.45 it has arrived and hidden itself.
        _host.Run(0.35);
        Assert.Equal((0, true), (arrivals, coin.IsActiveAndEnabled));
        _host.Run(0.1);
        Assert.Equal((1, false), (arrivals, coin.IsActiveAndEnabled));

        // The coin switched itself off on arrival, so it must be active again before its routine
        // is started.
        coin.SceneObject.SetActive(true);
        // With no duration and no delay it must arrive within this call, exactly at (10, 10),
        // without dividing by zero on the way.
        coin.StartRoutine(coin.MoveAlongBezier(Vector2.Zero, new Vector2(0, 50), new Vector2(10), duration: 0, delay: 0));
        Assert.Equal((2, false, new Vector2(10)), (arrivals, coin.IsActiveAndEnabled, ((RectTransform)coin.Transform).AnchoredPosition));
    }

    private static PiggybankView Open() => ObjectUtil.OpenView<PiggybankView>("SessionEvent/Piggybank/PiggybankView")!;
}
