using Engine;
using Ostrel.Statics;

namespace Coilrun.SkinSlot;

/// <summary>The light behind a snake on show: the rarer it is, the more.</summary>
/// <param name="Size">The size of the glow.</param>
/// <param name="Color">The colour of the glow; its alpha is the strength.</param>
/// <param name="HaloSize">The size of the rays.</param>
/// <param name="HaloColor">The colour of the rays.</param>
/// <param name="IsGreat">With sparkles and paper.</param>
internal sealed record GradeLight(float Size, Color Color, float HaloSize, Color HaloColor, bool IsGreat)
{
    private static readonly GradeLight Common = new(500, Color.Parse("#4099FF"), 530, Color.Parse("#63F2FF").WithAlpha(0.2f), IsGreat: false);
    private static readonly GradeLight Rare = new(500, Color.Parse("#6FFFE3").WithAlpha(0.8f), 608, Color.Parse("#63F2FF").WithAlpha(0.1f), IsGreat: false);
    private static readonly GradeLight Epic = new(600, Color.Parse("#FF4CF0"), 608, Color.Parse("#FD37FF").WithAlpha(0.185f), IsGreat: true);
    private static readonly GradeLight Legend = Epic with { Color = Color.Parse("#FFDF86"), HaloColor = Color.Parse("#FFF3B0").WithAlpha(0.3f) };

    public static GradeLight Of(ESkinGrade grade) => grade switch
    {
        ESkinGrade.Legend or ESkinGrade.VIP => Legend,
        ESkinGrade.Epic => Epic,
        ESkinGrade.Rare => Rare,
        _ => Common,
    };
}
