using Services.Ads;
using Services.Analytics;
using Services.Attribution;
using Services.Consent;
using Services.CrashLog;
using Services.CustomEvents;
using Services.Diary;
using Services.GameStats;
using Services.Notifications;
using Services.RemoteConfiguration;
using Services.Review;
using Services.Store;
using Services.Traces;
using Services.WebIndexing;

namespace Services;

/// <summary>What the game calls outside itself. Without other words it stays on this computer.</summary>
/// <param name="Diary">Where the local versions write what they are told; none forgets it.</param>
public sealed record OutsideServices(EventDiary? Diary = null)
{
    public IConsent Consent { get; init; } = new NothingToConsent();

    public IAdNetwork Ads { get; init; } = new LocalAdNetwork(new AdFaults());

    public IBidPartner BidPartner { get; init; } = new NoBidPartner();

    public IAttribution Attribution { get; init; } = new LocalAttribution(Diary);

    public IAnalytics Analytics { get; init; } = new LocalAnalytics(Diary);

    public ICustomEvents CustomEvents { get; init; } = new LocalCustomEvents(Diary);

    public IGameStats GameStats { get; init; } = new LocalGameStats(Diary);

    public ITraces Traces { get; init; } = new LocalTraces(Diary);

    public IRemoteConfiguration RemoteConfiguration { get; init; } = new RemoteConfigurationFile(null, static _ => { });

    public INotifications Notifications { get; init; } = new ReminderList();

    public IReview Review { get; init; } = new NoReview();

    public IStore Store { get; init; } = new LocalStore();

    public IWebIndexing WebIndexing { get; init; } = new NoWebIndexing();

    /// <summary>Keeps what went wrong; without one it is forgotten.</summary>
    public ICrashLog? CrashLog { get; init; }
}
