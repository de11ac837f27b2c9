using System.Collections;
using Coilrun.Feed;
using Coilrun.Preview;
using Engine.Motion;
using Ostrel.Core;
using Ostrel.Util;

namespace Coilrun.FeedShop;

/// <summary>Writes a picture of every look of feed into a folder, for whoever needs them outside the game.</summary>
public sealed class FeedCaptureHelper : BehaviourBase
{
    private const string _folderName = "feed_thumbnail";

    /// <summary>What poses for the pictures, set by the template.</summary>
    public FeedPreview FeedPreview { get; init; } = null!;

    /// <summary>Of the looks that are wanted; unknown stands for all.</summary>
    public EFeedGrade Grade { get; set; }

    /// <summary>Width and height of the pictures.</summary>
    public int Resolution { get; set; } = 512;

    /// <summary>Where the folder of the pictures is made.</summary>
    public string OutputFolder { get; set; } = "";

    public bool IsDone { get; private set; }

    protected override IEnumerator? Co_Start()
    {
        // All looks hold still in the same pose.
        if (FeedPreview.SceneObject.GetInChildren<Animator>() is { } turning) turning.Enabled = false;
        while (!Loader.IsDone) yield return null;
        foreach (var grade in Enum.GetValues<EFeedGrade>().Where(static grade => grade != EFeedGrade.Unknown)) Directory.CreateDirectory(FolderOf(grade));
        yield return Grade == EFeedGrade.Unknown ? CaptureAllFeed() : CaptureGradeFeed(Grade);
        IsDone = true;
        Host.Log.Info("Feed Capture가 완료되었습니다.");
    }

    private string FolderOf(EFeedGrade grade) => Path.Combine(OutputFolder, _folderName, grade.ToString());

    private IEnumerator CaptureAllFeed() => Capture(static _ => true);

    private IEnumerator CaptureGradeFeed(EFeedGrade grade) => Capture(look => look.Grade == grade);

    private IEnumerator Capture(Func<FeedItem, bool> isWanted)
    {
        var looks = FeedManager.Instance.GetFeedItemList() ?? [];
        if (looks.Count == 0) Host.Log.Info("먹이 데이터가 없습니다.");
        foreach (var look in looks.Where(isWanted))
        {
            FeedPreview.RefreshFeed(look.ID);
            yield return ScreenShotUtil.Co_SaveScene(FolderOf(look.Grade), $"Feed_{look.Identifier}", FeedPreview.Studio.Camera, Resolution);
        }
    }
}
