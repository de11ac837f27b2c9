/*
 * Tests that a currency counter climbs gradually and ends on the exact amount, even one beyond
 * floating point. Stars stands in for a real display: it keeps the last value it was told to show
 * and ignores event registration.
 */
using System.Numerics;
using Engine;
using Ostrel.UI;

namespace Game.Tests.Ostrel.UI;

public class CurrencyCounterTests
{
    [Fact]
    public void A_counter_without_limit_counts_up_to_the_exact_amount()
    {
        using var host = TestHost.Start();
        var counter = new SceneObject("Counter").Add<Stars>();
        var amount = BigInteger.Pow(10, 400) + 1; // no floating point number is as large
        counter.Refresh(amount, useSkipAnim: false);
        host.Run(0.125);
        // After 0.125 seconds the count must be under way, between a third and two thirds; by
        // 0.325 it must have arrived.
        Assert.InRange(counter.Calc_CurrentValue(), amount / 3, amount * 2 / 3);
        Assert.Equal(amount, counter.Calc_TargetValue());
        host.Run(0.2);
        Assert.Equal(amount, counter.Calc_CurrentValue());
        Assert.Equal(amount, counter.Shown);
    }

    private sealed class Stars : CurrencyHUDBase_BigInt
    {
        public BigInteger Shown { get; private set; }

        protected override void RegistEvent(Action<BigInteger> callback)
        {
        }

        protected override void UnregistEvent(Action<BigInteger> callback)
        {
        }

        protected override BigInteger GetCurrencyValue_FromUserData() => 0;

        protected override void _ApplyValue_ForUI(BigInteger value) => Shown = value;
    }
}
