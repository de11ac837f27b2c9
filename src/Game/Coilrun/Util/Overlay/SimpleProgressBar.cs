/*
 * Shows a value against its maximum as a slider and a text. Init and immediate refreshes set both
 * at once; otherwise a routine slides the bar first and writes the text after it.
 */
using System.Collections;
using Engine;
using Engine.Content;
using Engine.UI;

namespace Coilrun.Util;

/// <summary>A bar with its numbers in it, which change when it has come to rest.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class SimpleProgressBar : Component
{
    private const float FillTime = 0.1f; // seconds

    public Slider Bar { get; init; } = null!;

    public Text ValueTMP { get; init; } = null!;

    public void Init(float currentValue, float maxValue) => RefreshValue(currentValue, maxValue, immediate: true);

    public void RefreshValue(float currentValue, float maxValue, bool immediate)
    {
        // A maximum of zero counts as full and is never divided by. 3 of 10 gives 0.3; 12 of 10
        // stays at 1, though the text reads 12/10.
        float share = maxValue == 0 ? 1 : Math.Clamp(currentValue / maxValue, 0, 1);
        string text = FormattableString.Invariant($"{currentValue}/{maxValue}");
        if (immediate) (Bar.Value, ValueTMP.Value) = (share, text);
        else StartRoutine(Co_Fill(share, text));
    }

    private IEnumerator Co_Fill(float share, string text)
    {
        yield return Bar.SlideTo(share, FillTime);
        ValueTMP.Value = text;
    }
}
