/*
 * Covers the host with an ad scene whose outcome is ignored, then runs it for the given seconds.
 */
using Engine;
using Services.Ads;

namespace Gallery;

/// <summary>A full-screen ad over nothing.</summary>
internal static class CardScene
{
    public static void Open(Host host, string scene, double seconds, bool isRewarded)
    {
        host.CoverWith(cover => AdCard.Open(cover, $"Ads/Scenes/{scene}", isRewarded, isCutShort: false, static _ => { }));
        host.Run(seconds);
    }
}
