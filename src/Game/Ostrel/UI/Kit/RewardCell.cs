using Engine;
using Engine.Content;
using Engine.Overlay;
using Engine.UI;
using Ostrel.Statics;

namespace Ostrel.UI;

/// <summary>One thing that a player gets, and how much of it.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class RewardCell : Component
{
    /// <summary>A drawing or a model.</summary>
    public Picture? Picture { get; set; }

    /// <summary>As it is to be read: "1.23K", "x3". Empty for a single thing.</summary>
    public string Amount { get; set; } = "";

    /// <summary>None for coins and all else that isn't rare.</summary>
    public ESkinGrade Grade { get; set; }

    public Box Body { get; init; } = null!;

    public Box Field { get; init; } = null!;

    public Image Look { get; init; } = null!;

    public Text Caption { get; init; } = null!;

    public void Show(Picture? picture, string amount, ESkinGrade grade = ESkinGrade.Unknown)
    {
        (Picture, Amount, Grade) = (picture, amount, grade);
        Refresh();
    }

    protected override void OnEnabled() => Refresh();

    private void Refresh()
    {
        GradeLook.Show(Grade, Body, Field, Caption, Amount);
        Look.Picture = Picture;
    }
}
