using Coilrun;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;

namespace Economy;

/// <summary>
/// The whole game with its managers and tables and without any screens: what a view would ask is settled at once, so that months
/// pass in seconds.
/// </summary>
internal static class ScreenlessGame
{
    /// <summary>A new player's first start.</summary>
    public static Host Open(int seed)
    {
        var host = new Host(new HostOptions
        {
            Seed = seed,
            ContentFolder = Path.Combine(AppContext.BaseDirectory, "tables"),
            FailuresStop = true,
            IsDrawn = false,
        });
        User.Init(dataClear: true);
        Helper.Init(new Parser());
        if (!Helper.LoadFromResources()) throw new InvalidDataException("The tables can't be read.");
        DataBase.SetInitialized();
        GameFlowManager.Instance.AppOpen();
        return host;
    }
}
