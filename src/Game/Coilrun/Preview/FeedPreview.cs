using Coilrun.Feed;
using Engine.Drawing;
using Ostrel.Util;

namespace Coilrun.Preview;

/// <summary>A piece of feed that shows a look in a picture on the canvas, to be used like a <see cref="SkinPreview"/>.</summary>
public sealed class FeedPreview : BehaviourBase
{
    /// <summary>Set by the template like the one below.</summary>
    public PreviewStudio Studio { get; init; } = null!;

    public Field.Feed Feed { get; init; } = null!;

    public Texture RT => Studio.RT;

    public void RefreshFeed(int feedID)
    {
        if (FeedManager.Instance.GetFeedItem(feedID) is not { } look)
        {
            Host.Log.Error($"{feedID} 먹이 아이템이 null 입니다.");
            return;
        }

        Feed.Refresh(look);
        Feed.AdaptSkinPreview();
        if (Feed.ModelTF is { } shown) PreviewStudio.TakeIn(shown);
    }

    /// <summary>Ends the preview with its picture.</summary>
    public void Release()
    {
        if (!IsDestroyed) SceneObject.Destroy();
    }
}
