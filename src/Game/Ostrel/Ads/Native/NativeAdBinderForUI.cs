/*
 * Puts the picture on a UI panel, and counts a click only when the topmost blocking widget sits on
 * Card itself.
 */
using System.Numerics;
using Engine.Overlay;
using Engine.UI;

namespace Ostrel.Ads.Native;

/// <summary>For a panel on a screen.</summary>
public sealed class NativeAdBinderForUI : NativeAdBinder
{
    public Image Panel { get; init; } = null!;

    protected override string Place => "UI";

    protected override void SetPicture(Picture picture) => Panel.Picture = picture;

    protected override bool Covers(Vector2 screen, Widget? touched) => touched?.Place == Card;
}
