using Coilrun;
using Engine;
using Ostrel.Core;
using Services;
using Services.RemoteConfiguration;

namespace Economy;

/// <summary>
/// The whole game with its managers and tables and without any screens: what a view would ask is settled at once, so that months
/// pass in seconds.
/// </summary>
internal static class ScreenlessGame
{
    private const double Moment = 0.25; // seconds

    /// <summary>A new player's first start.</summary>
    /// <param name="seed">For all chance.</param>
    /// <param name="now">What the clock shows.</param>
    /// <param name="ledger">Hears of all coins and gems.</param>
    /// <param name="isSaved">Whether it writes its files. That takes most of the time.</param>
    public static Host Open(int seed, DateTime? now = null, Ledger? ledger = null, bool isSaved = false)
    {
        var host = new Host(new HostOptions
        {
            Seed = seed,
            ContentFolder = Path.Combine(AppContext.BaseDirectory, "tables"),
            DeviceClock = now is { } start ? new SteppedDeviceClock(start) : null,
            FailuresStop = true,
            IsDrawn = false,
        });
        var app = new SceneObject(nameof(App)).Add<App>();
        app.Open(new OutsideServices
        {
            Ads = new WatchedVideos(),
            CustomEvents = ledger ?? new Ledger(),
            RemoteConfiguration = new DailyConfiguration(new RemoteConfigurationFile(null, host.Log.Error), host.Clock.LocalNow),
        });
        while (!App.IsInitialized)
        {
            if (App.HasFailed) throw new InvalidDataException("The tables can't be read.");
            host.Step(Moment);
        }

        GameFlowManager.PreAppOpen();
        GameFlowManager.Instance.AppOpen();
        if (!isSaved) host.StopSaving();
        return host;
    }

    /// <summary>Lets time pass, in large steps.</summary>
    public static void Wait(double seconds)
    {
        for (double left = seconds; left > 0; left -= Moment) Host.Current.Step(Moment);
    }
}
