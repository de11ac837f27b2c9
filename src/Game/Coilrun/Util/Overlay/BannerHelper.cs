namespace Coilrun.Util;

public static class BannerHelper
{
    /// <summary>No service shows banners on this computer.</summary>
    public static bool IsBannerVisible => false;
}
