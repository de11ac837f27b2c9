using System.Collections;
using Desktop;
using Engine;
using Players;
using Raylib_cs;

namespace Benchmarks;

/// <summary>How much memory the game takes after one match after the other, with everything drawn.</summary>
internal static class TenMatches
{
    private const int Height = 960;

    public static void Print()
    {
        NativeWindow.Open(64, 64, "Benchmarks", ConfigFlags.HiddenWindow);
        // A piggy bank would wait for him to close it.
        using var run = new GameRun(remote: new Dictionary<string, string> { ["AB_P_T"] = "30", ["PB_TYPE"] = "0" }, isDrawn: true);
        using var painter = new FramePainter();
        var drawing = new SceneObject("drawing");
        drawing.KeepAcrossScenes();
        drawing.Add<Runner>().StartRoutine(Co_Draw(run.Host, painter));
        var megabytes = new List<double>();
        var waits = new List<double>();
        for (int match = 1; match <= 10; match++)
        {
            run.PlayMatch(Pilot.Good(match));
            double home = run.Host.Clock.Time;
            run.RunUntil(() => run.IsShown("BTN_TapToStart"), 20);
            waits.Add(run.Host.Clock.Time - home);
            GC.Collect();
            megabytes.Add(Environment.WorkingSet / 1e6);
        }

        Report.Show("megabytes after 3 and 10 matches (400)", "F0", megabytes[2], megabytes[9]);
        Report.Show("seconds at home until a match can start (2 at most)", "F2", waits.Max());
        foreach (string error in run.Errors) Console.Error.WriteLine(error);
    }

    private static IEnumerator Co_Draw(Host host, FramePainter painter)
    {
        while (true)
        {
            yield return Wait.EndOfFrame;
            painter.Prepare(host.DrawList, Height);
            painter.Show(host.DrawList, new Rectangle(0, 0, Height * Engine.Drawing.Screen.Aspect, Height), Height);
        }
    }
}
