using System.Numerics;
using Engine;
using Engine.Content;
using Engine.UI;

namespace Coilrun.Util;

/// <summary>A frame that makes room while a banner shows at the bottom.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class BannerAdaptView : Component
{
    /// <summary>What content is placed in.</summary>
    public RectTransform ScreenRTF { get; init; } = null!;

    public RectTransform BannerRTF { get; init; } = null!;

    public Vector2 OnBannerSize { get; init; }

    public Vector2 OffBannerSize { get; init; }

    public void AdaptBanner(bool on)
    {
        var room = on ? OnBannerSize : Vector2.Zero;
        ScreenRTF.Margin = new Vector4(room, 0, 0);
        BannerRTF.SizeOffset = OffBannerSize;
    }

    protected override void Update() => AdaptBanner(BannerHelper.IsBannerVisible);
}
