/*
 * Checks curves made of keys, curves read from text and the named eases. A curve is evaluated at
 * chosen times and compared with values worked out by hand from its keys and slopes; eases are
 * checked at one point each, and then all along their way for sudden jumps.
 */
using Engine.Motion;

namespace Engine.Tests.Motion;

public class CurveTests
{
    /// <summary>Up to 1.5 in a swing, held there, then down in a straight line.</summary>
    private static readonly Curve Sample = new(
        new CurveKey(0, 0, SlopeOut: 6),
        new CurveKey(1, 1, SlopeIn: 0, SlopeOut: float.PositiveInfinity),
        new CurveKey(2, 1.5f, SlopeIn: 0, SlopeOut: -1.5f),
        new CurveKey(3, 0, SlopeIn: -1.5f));

    /// <summary>
    /// Between keys the curve is a cubic that meets values and slopes. At 0.5 that is 0.5 from the
    /// values plus 6 / 8 from the first slope, so 1.25, above both keys. An infinite slope holds
    /// the value, here 1, right up to the next key. Before the first and after the last key the end
    /// values stay.
    /// </summary>
    [Theory]
    [InlineData(-5, 0)]
    [InlineData(0, 0)]
    [InlineData(0.5f, 1.25f)]
    [InlineData(1, 1)]
    [InlineData(1.99f, 1)]
    [InlineData(2, 1.5f)]
    [InlineData(2.5f, 0.75f)]
    [InlineData(3, 0)]
    [InlineData(99, 0)]
    public void A_curve_meets_its_keys_and_follows_their_slopes(float time, float value) =>
        Assert.Equal(value, Sample.Evaluate(time), 1e-5);

    [Fact]
    public void Of_two_keys_at_one_time_the_later_holds_from_there_on()
    {
        // Two keys may share a time, which makes a step; only a time that goes back is refused.
        var jump = new Curve(new CurveKey(0, 0), new CurveKey(1, 0), new CurveKey(1, 5), new CurveKey(2, 5));
        Assert.Equal(0, jump.Evaluate(0.999f));
        Assert.Equal(5, jump.Evaluate(1));
    }

    [Fact]
    public void Keys_out_of_order_are_refused() =>
        Assert.Throws<ArgumentException>(() => new Curve(new CurveKey(1, 0), new CurveKey(0, 1)));

    /// <summary>
    /// A key is a time and a value, and may go on with the slope in and the slope out. "0 0 0 2, 1
    /// 1 0 0" leaves 0 with slope 2, so at 0.5 it is 0.5 + 2 / 8 = 0.75.
    /// </summary>
    [Theory]
    [InlineData("0 0, 0.5 1, 1 0", 0.25f, 0.5f)]
    [InlineData("0 0 0 2, 1 1 0 0", 0.5f, 0.75f)]
    [InlineData("out-bounce", 0.5f, 0.765625f)]
    [InlineData("in-expo", 0.9f, 0.5f)]
    public void Curves_can_be_written_as_keys_or_as_an_ease(string text, float time, float value) =>
        Assert.Equal(value, Curve.Parse(text).Evaluate(time), 1e-3);

    /// <summary>
    /// Three numbers are neither form of a key. Keys out of order throw in the constructor, but
    /// here give false like any other bad text.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("1")]
    [InlineData("out-boing")]
    [InlineData("0 0 1")]
    [InlineData("1 0, 0 0")]
    public void What_is_no_curve_is_refused(string text) => Assert.False(Curve.TryParse(text, null, out _));

    /// <summary>
    /// The points are chosen where the shapes differ. OutBack and OutElastic rise above 1 and
    /// InOutBack falls below 0, so callers can't count on a result between 0 and 1.
    /// </summary>
    [Theory]
    [InlineData(EEase.Linear, 0.25f, 0.25f)]
    [InlineData(EEase.InSine, 0.5f, 0.292893f)]
    [InlineData(EEase.OutQuad, 0.5f, 0.75f)]
    [InlineData(EEase.InOutCubic, 0.25f, 0.0625f)]
    [InlineData(EEase.InQuart, 0.5f, 0.0625f)]
    [InlineData(EEase.OutExpo, 0.5f, 0.96875f)]
    [InlineData(EEase.OutBack, 0.5f, 1.0876975f)]
    [InlineData(EEase.InOutBack, 0.25f, -0.0996818f)]
    [InlineData(EEase.OutElastic, 0.15f, 1.353553f)]
    [InlineData(EEase.OutBounce, 0.5f, 0.765625f)]
    public void Eases_have_their_usual_shapes(EEase ease, float t, float value) => Assert.Equal(value, ease.Evaluate(t), 1e-4);

    [Fact]
    public void No_ease_jumps()
    {
        foreach (var ease in Enum.GetValues<EEase>())
        {
            // Exact, without tolerance: a plain power such as 2^(10t - 10) would begin at 1/1024
            // and not at 0.
            Assert.Equal(0, ease.Evaluate(0));
            Assert.Equal(1, ease.Evaluate(1));
            for (int i = 0; i < 1000; i++)
                Assert.True(MathF.Abs(ease.Evaluate((i + 1) / 1000f) - ease.Evaluate(i / 1000f)) < 0.03f, $"{ease} at {i / 1000f}");
        }
    }
}
