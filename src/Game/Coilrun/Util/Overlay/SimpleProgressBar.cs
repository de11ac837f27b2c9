using System.Collections;
using System.Numerics;
using Engine;
using Engine.Content;
using Engine.UI;

namespace Coilrun.Util;

/// <summary>A bar with its numbers in it.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class SimpleProgressBar : Component
{
    private const float FillTime = 0.1f; // seconds

    private Vector2 _rtfSize;

    /// <summary>The filled part; full when it is made.</summary>
    public RectTransform BarRTF { get; init; } = null!;

    public Text ValueTMP { get; init; } = null!;

    public void Init(float currentValue, float maxValue)
    {
        _rtfSize = BarRTF.Size;
        RefreshValue(currentValue, maxValue, immediate: true);
    }

    public void RefreshValue(float currentValue, float maxValue, bool immediate)
    {
        float ratio = maxValue == 0 ? 1 : Math.Clamp(currentValue / maxValue, 0, 1);
        var target = new Vector2(_rtfSize.X * ratio, _rtfSize.Y);
        string text = FormattableString.Invariant($"{currentValue}/{maxValue}");
        if (immediate) Show(target, text);
        else StartRoutine(Co_Fill(target, text));
    }

    private IEnumerator Co_Fill(Vector2 target, string text)
    {
        var start = BarRTF.Size;
        for (float elapsed = 0; elapsed < FillTime;)
        {
            yield return null;
            elapsed += Host.Clock.DeltaTime;
            BarRTF.SizeOffset = Vector2.Lerp(start, target, Math.Clamp(elapsed / FillTime, 0, 1));
        }

        Show(target, text);
    }

    private void Show(Vector2 size, string text)
    {
        BarRTF.SizeOffset = size;
        ValueTMP.Value = text;
    }
}
