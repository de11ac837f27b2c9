/*
 * Opens the social button after giving three channels a link in the remote config.
 */
using Coilrun.Social;
using Ostrel.Statics;

namespace Samples.Coilrun.Social;

internal sealed class SocialButtonSample() : Sample<SocialButton>("Social/SocialButton")
{
    // It promises coins for each channel that has a link.
    protected override void Fill(SocialButton view)
    {
        foreach (string key in new[] { RemoteConfig.YOUTUBE_LINK_AOS, RemoteConfig.TIKTOK_LINK_AOS, RemoteConfig.INSTAGRAM_LINK_AOS })
            DataBase.Get<RemoteConfig>(key)!.value = "https://example.com";
        // The button existed before the links were written, so switching it off and on lets it
        // look again.
        view.SceneObject.SetActive(false);
        view.SceneObject.SetActive(true);
    }
}
