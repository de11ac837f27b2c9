/*
 * Offers 500 for the Youtube channel, with the icon taken from the content of the view's own host.
 */
using Coilrun.Social;
using Engine.Overlay;
using Ostrel.Statics;

namespace Samples.Coilrun.Social;

internal sealed class SocialOfferViewSample() : Sample<SocialOfferView>("Social/SocialOfferView")
{
    protected override void Fill(SocialOfferView view) => view.Init(
        ESocialPlatform.Youtube, view.Host.Content.Get<Picture>("Icon/Social/ICN_Youtube"), 500, static _ => { }, static () => { });
}
