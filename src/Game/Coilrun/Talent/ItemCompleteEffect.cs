using System.Numerics;
using Engine.Motion;
using Engine.UI;

namespace Coilrun.Talent;

/// <summary>Bursts from a talent that was learned, and goes.</summary>
public sealed class ItemCompleteEffect : ItemCompleteEffect_Base
{
    private const float Duration = 0.8f; // seconds

    /// <param name="board">It stays with the board and not with the talent, so that nothing covers it.</param>
    /// <param name="order">Among the canvases; none for that of the board.</param>
    public void Show(RectTransform board, int? order)
    {
        var place = (RectTransform)Transform;
        place.SetParent(board);
        place.Order = order;
        Grow(IMG_Halo, 1);
        Grow(IMG_GlowSquare, 2);
        Grow(IMG_GlowCircle, 4);
        Get<CanvasGroup>()!.FadeTo(0, Duration).OnDone(SceneObject.Destroy);
    }

    private static void Grow(Image image, float size)
    {
        image.Transform.LocalScale = Vector3.Zero;
        image.ScaleTo(size, Duration).Ease(EEase.OutExpo);
    }
}
