/*
 * Tells at which edge of the screen a banner sits.
 */
namespace Ostrel.LaunchOps.Ads;

public enum EBannerPosition
{
    Top = 0,
    Bottom = 1,
}
