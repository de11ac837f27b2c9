using Ostrel.Ads;

namespace Coilrun.Util;

public static class BannerHelper
{
    /// <summary>Screens leave room for it at their lower edge.</summary>
    public static bool IsBannerVisible => AdManager.IsVisibleBanner;
}
