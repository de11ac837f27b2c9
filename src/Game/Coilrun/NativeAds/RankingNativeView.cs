/*
 * Pops a poster up at its place and slides it out to the left, staying active after the slide.
 */
using System.Numerics;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.UIv2;

namespace Coilrun.NativeAds;

/// <summary>A small poster beside the title of the ranking.</summary>
public sealed class RankingNativeView : UIBase
{
    private const float NATIVE_UI_X_POS = -350;
    private const float DESTINATION_X_POS = -1150;
    private const float DURATION = 1; // seconds
    private const float ShowTime = 0.5f;

    private RectTransform Place => (RectTransform)Transform;

    public void Show()
    {
        // Hide leaves it at -1150, so the place is reset before it grows from nothing.
        Place.AnchoredPosition = Place.AnchoredPosition with { X = NATIVE_UI_X_POS };
        Transform.LocalScale = Vector3.Zero;
        SceneObject.SetActive(true);
        Transform.ScaleTo(1, ShowTime).Ease(EEase.OutBack);
    }

    public void Hide()
    {
        // From -350 this covers 800 units in one second at even speed.
        if (IsActiveAndEnabled) Place.AnchorXTo(DESTINATION_X_POS, DURATION).Ease(EEase.Linear);
    }
}
