/*
 * Checks colour arithmetic with fractional and with whole channels, mainly what the last argument
 * does to alpha and what happens beyond the range.
 */
using Engine;
using Ostrel.Util;

namespace Game.Tests.Ostrel.Util;

public sealed class ColorTests
{
    private static readonly Color Dim = new(0.2f, 0.6f, 1, 0.5f);

    [Fact]
    public void Alpha_takes_part_only_when_asked()
    {
        // Without alpha the result is opaque, whatever the two alphas were.
        Assert.Equal(new Color(0, 0.6f, 0, 1), Dim.Min(new Color(0, 1, 0, 0), false));
        Assert.Equal(new Color(0, 0.6f, 0, 0), Dim.Min(new Color(0, 1, 0, 0), true));
        Assert.Equal(0.5f, new Color(2, -1, 0, 0.5f).Clamp01(false).A);
        Assert.Equal(Color.White, Color.Black.Lerp(Color.White, 2, false));
        Assert.Equal(2, Color.Black.LerpUnclamped(Color.White, 2, false).R);
    }

    [Fact]
    public void Whole_channels_cut_fractions_and_stay_whole_channels()
    {
        Assert.Equal(153, new Color32(51, 153, 255).GetLightness());
        var dark = new Color32(0, 100, 200, 10);
        // 0 + 5 * 0.3 = 1.5 becomes 1, and 104.5 becomes 104: fractions are cut, not rounded.
        Assert.Equal(new Color32(1, 104, 201), dark.Lerp(new Color32(5, 115, 205, 10), 0.3f, false));
        // Factor 2 would give 400, -100 and 210; the first two stop at 255 and 0.
        Assert.Equal(new Color32(255, 0, 210, 10), dark.LerpUnclamped(new Color32(200, 0, 205, 10), 2, true));
    }
}
