using Coilrun.FeedShop;
using Coilrun.Preview;
using Desktop;
using Engine.Device;
using Ostrel.Statics;
using Ostrel.Util;
using Players;

namespace Gallery;

/// <summary>Writes a picture of each skin or of each look of feed into a folder.</summary>
internal static class ThumbnailCapture
{
    /// <param name="folder">Where they go.</param>
    /// <param name="grade">Of the skins that are wanted; unknown stands for all.</param>
    /// <param name="machine">The device that draws them.</param>
    public static void RunSkins(string folder, ESkinGrade grade, IMachine machine) => Run(machine, () =>
    {
        var helper = ObjectUtil.OpenView<SkinCaptureHelper>("Preview/SkinCapture")!;
        (helper.OutputFolder, helper.Grade) = (folder, grade);
        return () => helper.IsDone;
    });

    /// <inheritdoc cref="RunSkins"/>
    public static void RunFeed(string folder, EFeedGrade grade, IMachine machine) => Run(machine, () =>
    {
        var helper = ObjectUtil.OpenView<FeedCaptureHelper>("Preview/FeedCapture")!;
        (helper.OutputFolder, helper.Grade) = (folder, grade);
        return () => helper.IsDone;
    });

    private static void Run(IMachine machine, Func<Func<bool>> begin)
    {
        using var run = new GameRun(machine: machine, isDrawn: true);
        using var photographer = new Photographer();
        var isDone = begin();
        while (!isDone())
        {
            run.Host.Step(1 / 60.0);
            photographer.Draw(run.Host);
        }

        foreach (string error in run.Errors) Console.Error.WriteLine(error);
    }
}
