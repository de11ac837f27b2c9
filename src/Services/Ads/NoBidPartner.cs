namespace Services.Ads;

/// <summary>Nobody bids for places on this computer.</summary>
public sealed class NoBidPartner : IBidPartner
{
    public void Start(string appId)
    {
    }

    public void RequestBid(string slotId, int width, int height, Action<string> done) => done("");
}
