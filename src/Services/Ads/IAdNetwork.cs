namespace Services.Ads;

/// <summary>Loads and shows ads of all formats.</summary>
public interface IAdNetwork
{
    /// <summary>Raised on the game's thread, while its frames run.</summary>
    event Action<AdReport>? Reported;

    /// <param name="key">The game's key at the network.</param>
    /// <param name="done">From now on it can be asked for ads.</param>
    void Start(string key, Action done);

    /// <param name="isGiven">The player agreed, or doesn't have to.</param>
    /// <param name="doNotSell">He wants his data to stay where it is.</param>
    void SetConsent(bool isGiven, bool doNotSell);

    /// <summary>Whoever has turned the game's sounds off hears none of an ad either.</summary>
    void SetMuted(bool isMuted);

    /// <summary>Always followed by <see cref="EAdEvent.Loaded"/> or <see cref="EAdEvent.LoadFailed"/>.</summary>
    /// <param name="format">What is wanted.</param>
    /// <param name="unitId">The place at the network.</param>
    /// <param name="bid">What a partner bids for it.</param>
    /// <param name="place">Of a strip; none lies at the lower edge.</param>
    void Load(EAdFormat format, string unitId, string bid = "", BannerPlace? place = null);

    bool IsReady(EAdFormat format);

    void Show(EAdFormat format, string placement);

    /// <summary>Takes a strip or rectangle off the screen, or calls off a full screen that hasn't come yet.</summary>
    void Hide(EAdFormat format);

    /// <summary>The player clicked an ad that the game shows by itself.</summary>
    /// <param name="unitId">The place at the network.</param>
    void Click(string unitId);
}
