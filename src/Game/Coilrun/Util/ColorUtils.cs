/*
 * Makes colors from hex text, from a place along a seven-step rainbow, or by chance.
 */
using Engine;

namespace Coilrun.Util;

public static class ColorUtils
{
    public static readonly IReadOnlyList<Color> RainbowColors =
    [
        Color.Parse("#FF0000"),
        Color.Parse("#FFA500"),
        Color.Parse("#FFFF00"),
        Color.Parse("#00FF00"),
        Color.Parse("#0000FF"),
        Color.Parse("#4B0082"),
        Color.Parse("#EE82EE"),
    ];

    /// <summary>
    /// Needs six digits after the # is gone; further ones are cut off, as alpha comes from the
    /// parameter.
    /// </summary>
    public static Color HexToColor(string hex, float alpha = 1) => Color.Parse(hex.Replace("#", "")[..6]).WithAlpha(alpha);

    /// <summary>From red (0) to violet (1).</summary>
    public static Color LerpRainbow(float progress)
    {
        float at = Math.Clamp(progress, 0, 1) * (RainbowColors.Count - 1);
        int first = (int)at;
        // 0.25 gives 1.5, halfway from the second color to the third. At 1 the index wraps to 0,
        // with weight 0.
        return Color.Lerp(RainbowColors[first], RainbowColors[(first + 1) % RainbowColors.Count], at - first);
    }

    public static Color GetRandomColor()
    {
        var chance = Host.Current.Chance;
        return new Color(chance.Range(0f, 1f), chance.Range(0f, 1f), chance.Range(0f, 1f));
    }
}
