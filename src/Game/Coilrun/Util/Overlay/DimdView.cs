using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.UI;

namespace Coilrun.Util;

/// <summary>Darkens the whole screen.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class DimdView : Component
{
    private const float FadeTime = 0.15f; // seconds

    public Image Dimd { get; init; } = null!;

    public RectTransform RTF => (RectTransform)Transform;

    public void SetAlpha(float alpha) => Dimd.FadeTo(alpha, FadeTime);

    public void SetSortingOrder(int order) => RTF.Order = order;
}
