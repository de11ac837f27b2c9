using System.Globalization;
using Engine;
using Engine.Motion;
using Engine.UI;

namespace Ostrel.UI;

/// <summary>Makes the bar on the same object tell how far something has come: "13 / 20". The marks that it holds are steps on the way.</summary>
public sealed class ProgressBar : Component
{
    private const float FillTime = 0.4f; // seconds

    public Text Caption { get; init; } = null!;

    /// <summary>Writes no numbers when false.</summary>
    public bool HasCaption { get; init; } = true;

    private Slider Bar => Get<Slider>()!;

    /// <param name="value">How far it has come.</param>
    /// <param name="goal">Where it is full.</param>
    /// <param name="atOnce">Stands there without moving.</param>
    public void Show(float value, float goal, bool atOnce = false)
    {
        this.StopTweens();
        // What was filled on the way to another goal says nothing about this one.
        if (Bar.Max != goal) Bar.Value = 0;
        Bar.Max = goal;
        if (atOnce) Bar.Value = value;
        else Bar.SlideTo(value, FillTime).Ease(EEase.OutQuad);
        Describe(value);
    }

    protected override void OnEnabled() => Describe(Bar.Value);

    private void Describe(float value)
    {
        Caption.Value = HasCaption ? string.Create(CultureInfo.InvariantCulture, $"{value:#,##0} / {Bar.Max:#,##0}") : "";
        foreach (var child in Transform.Children) child.Get<ProgressMark>()?.Show(value, Bar.Max);
    }
}
