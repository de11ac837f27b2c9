using Engine;
using Engine.Content;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.SkinShop;

/// <summary>How rare a skin is, in the colours of its grade.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class GradeChip : Component
{
    /// <summary>Set by the template like the next one.</summary>
    public Box Chip { get; init; } = null!;

    public Text GradeName { get; init; } = null!;

    public void Show(ESkinGrade grade)
    {
        string paint = grade.ToString().ToLowerInvariant();
        Chip.Surface = Host.Content.Theme.Find<SurfaceStyle>($"chip-{paint}");
        GradeName.Style = Host.Content.Theme.Find<TextStyle>($"text-{paint}");
        GradeName.Locale = grade == ESkinGrade.VIP ? null : grade.ToString().ToUpperInvariant();
        if (grade == ESkinGrade.VIP) GradeName.Value = nameof(ESkinGrade.VIP);
    }
}
