namespace Services.Ads;

/// <summary>Bids for a place before an ad network is asked to fill it.</summary>
public interface IBidPartner
{
    void Start(string appId);

    /// <param name="slotId">The place.</param>
    /// <param name="width">In pixels, as the height.</param>
    /// <param name="done">Always called, with the partner's words for the network, be they a bid or the reason for none.</param>
    void RequestBid(string slotId, int width, int height, Action<string> done);
}
