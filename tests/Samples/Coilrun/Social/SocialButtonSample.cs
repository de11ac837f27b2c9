using Coilrun.Social;

namespace Samples.Coilrun.Social;

internal sealed class SocialButtonSample() : Sample<SocialButton>("Social/SocialButton")
{
    protected override void Fill(SocialButton view)
    {
    }
}
