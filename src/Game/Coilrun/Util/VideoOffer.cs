using Ostrel.LaunchOps.Ads;
using Ostrel.Statics;
using Ostrel.Util.STM;

namespace Coilrun.Util;

/// <summary>Videos for which everything else waits.</summary>
public static class VideoOffer
{
    /// <summary>Whoever earns nothing by it is told why.</summary>
    /// <param name="placement">What it is watched for.</param>
    /// <param name="answer">Told whether it was earned, once the screen can be pressed again.</param>
    public static void Watch(ERewardedPlacement placement, Action<bool> answer)
    {
        var release = TemporaryViewHelper.HoldScreen();
        AdsHelper.RewardedVideo.Show(placement, isEarned =>
        {
            release();
            if (!isEarned) SimpleToastMessage.Show(LocaleKey.FAIL_SHOW_AD.Locale());
            answer(isEarned);
        });
    }
}
