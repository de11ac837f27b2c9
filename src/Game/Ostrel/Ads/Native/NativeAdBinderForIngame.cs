using Engine.Drawing;
using Engine.Overlay;

namespace Ostrel.Ads.Native;

/// <summary>For a board in the world.</summary>
public sealed class NativeAdBinderForIngame : NativeAdBinder
{
    public WorldPicture Board { get; init; } = null!;

    protected override void Show(Picture picture) => Board.Picture = picture;
}
