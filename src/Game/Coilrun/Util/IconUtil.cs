using Engine;
using Engine.Overlay;

namespace Coilrun.Util;

public static class IconUtil
{
    private const int MAX_GEM_NUMBER = 6;

    /// <summary>More and more gems with each tier.</summary>
    public static Picture? GetGemIcon(int tier) =>
        Host.Current.Content.Get<Picture>($"Icon/Gem/Gem_{Math.Min(tier, MAX_GEM_NUMBER)}");
}
