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
    public static void Start(OutsideServices services)
    {
        UIAtlasManager.ApplyAtlas();
        new SceneObject(nameof(App)).Add<App>().Open(services);
        ObjectUtil.LoadAndInstantiate<Loader>(PATH_LOADER, null);
        new SceneObject(nameof(GameLifeCycle)).Add<GameLifeCycle>();
    }
}
