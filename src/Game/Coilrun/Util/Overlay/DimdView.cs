using Engine;
using Engine.Content;
using Engine.UI;

namespace Coilrun.Util;

/// <summary>Darkens the whole screen.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class DimdView : Component
{
    public Image Dimd { get; init; } = null!;

    public RectTransform RTF => (RectTransform)Transform;

    public void SetAlpha(float alpha) => Dimd.Color = Color.Black.WithAlpha(alpha);

    public void SetSortingOrder(int order) => RTF.Order = order;
}
