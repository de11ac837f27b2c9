/*
 * Measures whether memory grows from match to match, and how long the way home takes. Print opens
 * a hidden window and plays ten matches, while Co_Draw paints the frames so that drawing counts
 * too. The callback given to the run shares pressed, left and match with Print, whose loop reads
 * left once ComeHome has returned.
 */
using System.Collections;
using Coilrun.Field;
using Coilrun.Util;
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
        double pressed = 0, left = 0;
        FieldManager? match = null;
        // Until he sees all of the lobby. A piggy bank would take its share in between.
        var remote = new Dictionary<string, string> { ["AB_P_T"] = "30", ["PB_TYPE"] = "0" };
        using var run = new GameRun(remote: remote, isDrawn: true, onStep: run =>
        {
            // Overwritten in each step with the pointer down, so the last press remains.
            if (run.Host.Pointer.IsDown) pressed = run.Host.Clock.Time;
            // Passes once for each new match object, in the first step without an active fade.
            // With the last press at 100.0 and the fade gone at 101.2, left becomes 1.2.
            if (run.Match == match || run.Host.FindActive<FadeView>().Count > 0) return;
            (match, left) = (run.Match, run.Host.Clock.Time - pressed);
        });
        run.Host.Pictures.Scale = (float)Height / Engine.Drawing.Screen.Height;
        using var painter = new FramePainter();
        var drawing = new SceneObject("drawing");
        drawing.KeepAcrossScenes();
        drawing.Add<Runner>().StartRoutine(Co_Draw(run.Host, painter));
        var megabytes = new List<double>();
        var waits = new List<double>();
        for (int count = 1; count <= 10; count++)
        {
            run.PlayMatch(Pilot.Good(count));
            run.ComeHome();
            waits.Add(left);
            // Garbage that only awaits collection would blur the figure read next.
            GC.Collect();
            megabytes.Add(Environment.WorkingSet / 1e6);
        }

        // Indexes count from zero: 2 is the third match, 9 the tenth.
        Report.Show("megabytes after 3 and 10 matches (400)", "F0", megabytes[2], megabytes[9]);
        Report.Show("seconds from a match's last press to the lobby (1.5 at most)", "F2", waits.Max());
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
