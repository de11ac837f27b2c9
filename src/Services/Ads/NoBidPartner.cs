namespace Services.Ads;

/// <summary>Nobody bids for places on this computer.</summary>
public sealed class NoBidPartner : IBidPartner
{
    public void Start(string appId, bool isTest)
    {
    }

    public void RequestBid(string slotId, int width, int height, Action<string, bool> done) => done("", false);
}
