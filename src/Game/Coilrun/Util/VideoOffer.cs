using System.Collections;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>Videos for which everything else waits.</summary>
public static class VideoOffer
{
    /// <summary>Whoever earns nothing by it is told why.</summary>
    /// <param name="placement">What it is watched for.</param>
    /// <param name="answer">Told whether it was earned, once the screen can be pressed again.</param>
    public static void Watch(ERewardedPlacement placement, Action<bool> answer) => WatchQuietly(placement, isEarned =>
    {
        if (!isEarned) TemporaryViewHelper.ShowToast(LocaleKey.FAIL_SHOW_AD);
        answer(isEarned);
    });

    /// <summary>Like Watch, but says nothing when no reward was earned.</summary>
    public static void WatchQuietly(ERewardedPlacement placement, Action<bool> answer)
    {
        var release = TemporaryViewHelper.HoldScreen();
        AdsHelper.RewardedVideo.Show(placement, isEarned =>
        {
            release();
            answer(isEarned);
        });
    }

    /// <summary>The same in a match, where a boost's video may still be loading: this one would be refused, and that could end the match.</summary>
    public static void WatchNext(ERewardedPlacement placement, Action<bool> answer)
    {
        App.Coroutine(Co_Watch());

        IEnumerator Co_Watch()
        {
            var release = TemporaryViewHelper.HoldScreen();
            yield return CoroutineUtil.WaitWhile(static () => AdsHelper.RewardedVideo.IsBusy);
            release();
            Watch(placement, answer);
        }
    }

    /// <summary>The same for more of the match. Whoever closes the window can't play on: he has declined, however much he has watched.</summary>
    public static void WatchToPlayOn(ERewardedPlacement placement, Action playOn, Action decline) =>
        WatchNext(placement, isEarned => (isEarned && !Host.Current.IsQuitting ? playOn : decline)());
}
