using Engine.Overlay;
using Engine.UI;

namespace Ostrel.Ads.Native;

/// <summary>For a panel on a screen.</summary>
public sealed class NativeAdBinderForUI : NativeAdBinder
{
    public Image Panel { get; init; } = null!;

    protected override void Show(Picture picture) => Panel.Picture = picture;
}
