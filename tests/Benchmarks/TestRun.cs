using System.Collections;
using Coilrun;
using Desktop;
using Engine;
using Engine.UI;
using Ostrel.Util.TestLab;
using Players;
using Services;

namespace Benchmarks;

/// <summary>The real game in its window, played by a simulated player for five minutes. A file gets what it costs each second.</summary>
internal static class TestRun
{
    private const float LookInterval = 1; // seconds between two looks for a button

    // Whichever shows is pressed: one match after the other.
    private static readonly string[] Buttons = ["BTN_TapToStart", "BTN_Continue", "BTN_TapToContinue", "BTN_NoThanks"];

    public static void Report(string file)
    {
        using var window = new Window("Benchmarks", null);
        using var host = new Host(new HostOptions { DeviceClock = new RealDeviceClock(), Machine = new Computer(null) });
        host.Log.ErrorWritten += Console.Error.WriteLine;
        Boot.Start(new OutsideServices());
        var manager = TestLabManager.Instance;
        manager.StartTestLab(Path.GetFullPath(file), 0);
        manager.StartRoutine(Co_Steer(host, Pilot.Good(1)));
        manager.StartRoutine(Co_Press(host));
        using var end = new EndRequest();
        window.Run(host, end);
    }

    private static IEnumerator Co_Steer(Host host, Pilot pilot)
    {
        while (true)
        {
            pilot.Steer(host, GameFlowManager.Instance.FieldManager);
            yield return null;
        }
    }

    private static IEnumerator Co_Press(Host host)
    {
        while (true)
        {
            yield return Wait.Seconds(LookInterval);
            if (host.FindAll<Control>().Find(IsWanted) is not { } button) continue;
            var place = button.Place.ToScreen(button.Place.Rect.Center);
            host.Pointer.Release(place);
            host.Pointer.Press(place);
            yield return Wait.Seconds(0.1f);
            host.Pointer.Release(place);
            TestLabManager.Instance.IsRunning = true;
        }
    }

    private static bool IsWanted(Control control) => control.IsActiveAndEnabled && Buttons.Contains(control.Name);
}
