using Coilrun.Preview;
using Desktop;
using Engine.Device;
using Ostrel.Statics;
using Ostrel.Util;
using Players;

namespace Gallery;

/// <summary>Writes a picture of each skin into a folder.</summary>
internal static class SkinCapture
{
    /// <param name="folder">Where they go.</param>
    /// <param name="grade">Of the skins that are wanted; unknown stands for all.</param>
    /// <param name="machine">The device that draws them.</param>
    public static void Run(string folder, ESkinGrade grade, IMachine machine)
    {
        using var run = new GameRun(machine: machine, isDrawn: true);
        using var photographer = new Photographer();
        var helper = ObjectUtil.OpenView<SkinCaptureHelper>("Preview/SkinCapture")!;
        (helper.OutputFolder, helper.Grade) = (folder, grade);
        while (!helper.IsDone)
        {
            run.Host.Step(1 / 60.0);
            photographer.Draw(run.Host);
        }

        foreach (string error in run.Errors) Console.Error.WriteLine(error);
    }
}
