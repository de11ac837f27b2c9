using Coilrun.Optimize;
using Engine;
using Ostrel.Core;
using Ostrel.Util;
using Services;

namespace Coilrun;

/// <summary>Starts the whole game in a host.</summary>
public static class Boot
{
    private const string PATH_LOADER = "Loading/Loader";

    /// <param name="services">What it may call outside itself.</param>
    /// <exception cref="DamagedGameException">Nothing can be shown.</exception>
    public static void Start(OutsideServices services)
    {
        try
        {
            Open(services);
        }
        catch (Exception e) when (e is not DamagedGameException)
        {
            Host.Current.Log.Error($"{nameof(Boot)}: {e}");
            App.Fail();
            throw new DamagedGameException(e);
        }
    }

    private static void Open(OutsideServices services)
    {
        // First: it keeps what is logged.
        new SceneObject(nameof(App)).Add<App>().Open(services, NeededContent.Read());
        UIAtlasManager.ApplyAtlas();
        if (ObjectUtil.OpenView<Loader>(PATH_LOADER) is null) throw new DamagedGameException();
        new SceneObject(nameof(GameLifeCycle)).Add<GameLifeCycle>();
    }
}
