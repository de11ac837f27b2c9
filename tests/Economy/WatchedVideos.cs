using Engine;
using Services.Ads;

namespace Economy;

/// <summary>An ad network whose videos are watched to the end in no time.</summary>
internal sealed class WatchedVideos : IAdNetwork
{
    public event Action<AdReport>? Reported;

    public void Start(string key, Action done) => done();

    public void SetConsent(bool isGiven, bool doNotSell)
    {
    }

    public void SetMuted(bool isMuted)
    {
    }

    public void Load(EAdFormat format, string unitId, string bid = "", BannerPlace? place = null) => Tell(format, EAdEvent.Loaded);

    public bool IsReady(EAdFormat format) => format == EAdFormat.Rewarded;

    public void Show(EAdFormat format, string placement) => Tell(format, EAdEvent.Displayed, EAdEvent.RewardEarned, EAdEvent.Hidden);

    public void Hide(EAdFormat format)
    {
    }

    public void Click(string unitId)
    {
    }

    // A frame later: whoever asked has to be done with asking.
    private void Tell(EAdFormat format, params EAdEvent[] events) => Host.Current.Post(() =>
    {
        foreach (var one in events) Reported?.Invoke(new AdReport(format, one));
    });
}
