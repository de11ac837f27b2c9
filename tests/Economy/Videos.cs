using Ostrel.LaunchOps.Ads;

namespace Economy;

/// <summary>Which videos somebody watches: none, or of each kind the first one a day.</summary>
internal sealed class Videos(bool isWatcher)
{
    private const double Length = 2; // seconds, in which nothing else happens

    private readonly HashSet<ERewardedPlacement> _today = [];

    public int Watched { get; private set; }

    public void BeginDay() => _today.Clear();

    /// <param name="kind">What it is offered for.</param>
    /// <param name="press">Presses the button that shows it.</param>
    public void Watch(ERewardedPlacement kind, Action press)
    {
        if (!isWatcher || !_today.Add(kind)) return;
        Watched++;
        press();
        ScreenlessGame.Wait(Length);
    }

    /// <summary>The same where the button belongs to a screen.</summary>
    /// <param name="kind">What it is offered for.</param>
    /// <param name="pay">Grants what it brings.</param>
    public void WatchFor(ERewardedPlacement kind, Action pay) => Watch(kind, () => AdsHelper.RewardedVideo.Show(kind, isEarned =>
    {
        if (isEarned) pay();
    }));
}
