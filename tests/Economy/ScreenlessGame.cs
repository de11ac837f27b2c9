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
    private const double VideoTime = 2;

    /// <summary>A start of the program; a new player's first one where the folder is empty.</summary>
    /// <param name="seed">For all chance until the next start.</param>
    /// <param name="dataFolder">Where it saves; none forgets everything.</param>
    /// <param name="now">What the clock shows.</param>
    public static Host Open(int seed, string? dataFolder = null, DateTime? now = null)
    {
        var host = new Host(new HostOptions
        {
            Seed = seed,
            ContentFolder = Path.Combine(AppContext.BaseDirectory, "tables"),
            DataFolder = dataFolder,
            DeviceClock = now is { } start ? new SteppedDeviceClock(start) : null,
            FailuresStop = true,
            IsDrawn = false,
        });
        var app = new SceneObject(nameof(App)).Add<App>();
        app.Open(new OutsideServices
        {
            Ads = new WatchedVideos(),
            RemoteConfiguration = new DailyConfiguration(new RemoteConfigurationFile(null, host.Log.Error), host.Clock.LocalNow),
        });
        while (!App.IsInitialized)
        {
            if (App.HasFailed) throw new InvalidDataException("The tables can't be read.");
            host.Step(Moment);
        }

        GameFlowManager.PreAppOpen();
        GameFlowManager.Instance.AppOpen();
        return host;
    }

    /// <summary>Lets time pass, in large steps.</summary>
    public static void Wait(double seconds)
    {
        for (double left = seconds; left > 0; left -= Moment) Host.Current.Step(Moment);
    }

    /// <summary>Watches the video that a press asks for, to its end.</summary>
    public static void Watch(Action press)
    {
        press();
        Wait(VideoTime);
    }
}
