using System.Collections;
using System.Diagnostics;
using Coilrun;
using Desktop;
using Engine;
using Services;

namespace Benchmarks;

/// <summary>How long a player waits for the lobby in the real window, from the start of the process.</summary>
internal static class LobbyStart
{
    public static void Print()
    {
        using var rehearsal = new Rehearsal();
        using var window = new Window("Benchmarks", null);
        using var host = new Host(new HostOptions { DeviceClock = new RealDeviceClock(null) });
        Boot.Start(new OutsideServices());
        var watch = new SceneObject("watch");
        watch.KeepAcrossScenes();
        watch.Add<Runner>().StartRoutine(Co_Watch(host));
        using var end = new EndRequest();
        window.Run(host, end);
    }

    private static IEnumerator Co_Watch(Host host)
    {
        while (GameFlowManager.Instance.FieldManager is null) yield return null;
        // In the next frame the lobby's first one has been drawn.
        yield return null;
        yield return null;
        var waited = DateTime.Now - Process.GetCurrentProcess().StartTime;
        Report.Show("seconds from start to lobby (4 at most)", "F2", waited.TotalSeconds);
        host.Quit();
    }
}
