namespace Services.Ads;

/// <summary>Bids for a place before an ad network is asked to fill it.</summary>
public interface IBidPartner
{
    /// <param name="appId">The game's name there.</param>
    /// <param name="isTest">It says what it does, and bids nothing real.</param>
    void Start(string appId, bool isTest);

    /// <param name="slotId">The place.</param>
    /// <param name="width">In pixels, as the height.</param>
    /// <param name="done">Always called: what the partner tells the network, and whether that is a bid or why there is none.</param>
    void RequestBid(string slotId, int width, int height, Action<string, bool> done);
}
