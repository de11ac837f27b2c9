using Services.Ads;
using Services.Analytics;
using Services.Attribution;
using Services.Consent;
using Services.CrashLog;
using Services.Notifications;
using Services.RemoteConfiguration;
using Services.Review;

namespace Services;

/// <summary>What the game calls outside itself. Without other words it stays on this computer.</summary>
public sealed record OutsideServices
{
    public IConsent Consent { get; init; } = new NothingToConsent();

    public IAdNetwork Ads { get; init; } = new LocalAdNetwork(new AdFaults());

    public IBidPartner BidPartner { get; init; } = new NoBidPartner();

    public IAnalytics Analytics { get; init; } = new LocalAnalytics();

    public IAttribution Attribution { get; init; } = new NoAttribution();

    public IRemoteConfiguration RemoteConfiguration { get; init; } = new RemoteConfigurationFile(null, static _ => { });

    public INotifications Notifications { get; init; } = new NoNotifications();

    public IReview Review { get; init; } = new NoReview();

    /// <summary>None keeps nothing.</summary>
    public ICrashLog? CrashLog { get; init; }
}
