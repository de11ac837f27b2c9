using System.Collections;
using Coilrun.Feed;
using Coilrun.Preview;
using Engine.Motion;
using Ostrel.Util;

namespace Coilrun.FeedShop;

/// <summary>Writes a picture of every look of feed into a folder.</summary>
public sealed class FeedCaptureHelper : CaptureHelper<EFeedGrade>
{
    /// <summary>What poses for the pictures, set by the template.</summary>
    public FeedPreview FeedPreview { get; init; } = null!;

    protected override string FolderName => "feed_thumbnail";

    protected override IEnumerator CaptureAll() => Capture(static _ => true);

    protected override IEnumerator CaptureGrade(EFeedGrade grade) => Capture(look => look.Grade == grade);

    private IEnumerator Capture(Func<FeedItem, bool> isWanted)
    {
        // All looks hold still in the same pose.
        if (FeedPreview.SceneObject.GetInChildren<Animator>() is { } turning) turning.Enabled = false;
        var looks = FeedManager.Instance.GetFeedItemList() ?? [];
        if (looks.Count == 0) Host.Log.Info("먹이 데이터가 없습니다.");
        foreach (var look in looks.Where(isWanted))
        {
            FeedPreview.RefreshFeed(look.ID);
            yield return ScreenShotUtil.Co_SaveScene(FolderOf(look.Grade), $"Feed_{look.Identifier}", FeedPreview.Studio.Camera, Resolution);
        }

        Host.Log.Info("Feed Capture가 완료되었습니다.");
    }
}
