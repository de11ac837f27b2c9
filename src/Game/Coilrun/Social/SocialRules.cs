namespace Coilrun.Social;

/// <summary>When players are asked to follow the channels. Nobody is on the first minutes.</summary>
public static class SocialRules
{
    private const double ButtonFrom = 600; // seconds played today
    private const double ButtonUntil = 1200;

    private static readonly TimeSpan AfterOffer = TimeSpan.FromMinutes(10);

    /// <summary>Whether the player has played enough to be asked.</summary>
    /// <param name="playDay">Days with play before today.</param>
    /// <param name="attempts">Matches ever played, which count on the first day.</param>
    /// <param name="neededAttempts">How many it takes.</param>
    /// <param name="secondsToday">Played today, which count on all later days.</param>
    /// <param name="neededSeconds">How many it takes.</param>
    public static bool HasPlayedEnough(int playDay, int attempts, int neededAttempts, double secondsToday, int neededSeconds) =>
        playDay == 0 ? attempts >= neededAttempts : secondsToday >= neededSeconds;

    /// <summary>Whether the lobby has its button: for a while after the first offer, and in the middle of each later day.</summary>
    /// <param name="playDay">Days with play before today.</param>
    /// <param name="secondsToday">Played today.</param>
    /// <param name="lastOffer">When the popup showed, or the smallest date.</param>
    /// <param name="now">By the same clock.</param>
    public static bool ShowsButton(int playDay, double secondsToday, DateTime lastOffer, DateTime now) => playDay == 0
        ? lastOffer != DateTime.MinValue && now >= lastOffer && now - lastOffer <= AfterOffer
        : secondsToday is >= ButtonFrom and <= ButtonUntil;
}
