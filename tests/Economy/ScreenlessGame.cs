using Coilrun;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;
using Services.RemoteConfiguration;

namespace Economy;

/// <summary>
/// The whole game with its managers and tables and without any screens: what a view would ask is settled at once, so that months
/// pass in seconds.
/// </summary>
internal static class ScreenlessGame
{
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
        User.Init(dataClear: true);
        Helper.Init(new Parser());
        if (!Helper.LoadFromResources()) throw new InvalidDataException("The tables can't be read.");
        var remote = new DailyConfiguration(new RemoteConfigurationFile(null, host.Log.Error), host.Clock.LocalNow);
        remote.Fetch(static values =>
        {
            foreach (var (key, value) in values) DataBase.Get<RemoteConfig>(key)?.value = value;
        });
        DataBase.SetInitialized();
        GameFlowManager.Instance.AppOpen();
        return host;
    }
}
