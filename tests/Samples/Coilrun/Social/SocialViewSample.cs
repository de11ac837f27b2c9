/*
 * Opens the social view with predicates that single out Tiktok in the second one and agree to
 * everything else.
 */
using Coilrun.Social;
using Ostrel.Statics;

namespace Samples.Coilrun.Social;

internal sealed class SocialViewSample() : Sample<SocialView>("Social/SocialView")
{
    protected override void Fill(SocialView view) =>
        view.Show(static _ => true, static type => type == ESocialPlatform.Tiktok, static (_, _, _) => true);
}
