namespace Services.Attribution;

/// <summary>Tells which campaign brought a player here, and hears what he became.</summary>
public interface IAttribution
{
    /// <summary>By which advertisers tell computers apart; empty where there is no such id.</summary>
    string AdvertisingId => "";

    /// <summary>By which the makers of the game tell computers apart; empty where there is no such id.</summary>
    string VendorId => "";

    /// <param name="token">The game's key at the service.</param>
    /// <param name="secret">None where the service doesn't ask for one.</param>
    /// <param name="onAnswer">Told each time when something is known.</param>
    void Start(string token, AppSecret? secret, Action<AttributionAnswer> onAnswer);

    void Track(AttributionEvent sent);

    /// <param name="source">Who brought the ad.</param>
    /// <param name="revenue">In US dollars.</param>
    /// <param name="network">Who paid for it.</param>
    /// <param name="unit">The place as the network knows it.</param>
    /// <param name="placement">The place as the game knows it.</param>
    void TrackAdRevenue(string source, double revenue, string network, string unit, string placement);
}
