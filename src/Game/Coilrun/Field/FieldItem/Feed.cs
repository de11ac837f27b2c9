using System.Numerics;
using Coilrun.Feed;
using Engine;
using Engine.Motion;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>What snakes eat, in the look that the player has chosen.</summary>
public class Feed : FieldItem
{
    private const float GrowTime = 0.3f; // seconds

    private FeedItem? _monoFeedItem;

    /// <summary>Where the look is put, set by the template.</summary>
    public Transform? ModelTF { get; set; }

    protected FeedItem? Look => _monoFeedItem;

    public void Init(FeedItem feedItem, Vector3 worldPosition, Vector3 localScale)
    {
        Transform.Position = worldPosition;
        Refresh(feedItem);
        SetSize(localScale);
        RefreshRandomAngle();
    }

    /// <summary>Takes another size, and the kind that grows here in that size.</summary>
    public void SetSize(Vector3 localScale)
    {
        Transform.LocalScale = localScale;
        _monoFeedItem?.ShowKindOf(new FeedPatch(Transform.Position, localScale.X));
    }

    /// <summary>Takes another size before the player's eyes.</summary>
    public void GrowTo(Vector3 localScale) => Keep(this.ScaleTo(localScale, GrowTime).Ease(EEase.OutBack));

    /// <summary>Shows a look; the one that it shows already stays as it is.</summary>
    public void Refresh(FeedItem feedItem)
    {
        if (!_monoFeedItem.IsGone())
        {
            if (_monoFeedItem.ID == feedItem.ID) return;
            _monoFeedItem.SceneObject.Destroy();
        }

        _monoFeedItem = ObjectUtil.Instantiate(feedItem, ModelTF ?? Transform);
        if (_monoFeedItem is null) return;
        _monoFeedItem.Init(feedItem.ID, feedItem.Identifier, feedItem.Grade);
        Renderers = _monoFeedItem.Renderers;
        if (Culling && SceneObject.ActiveInHierarchy) this.StartCameraCulling(5);
    }

    public void RefreshRandomAngle() => _monoFeedItem?.RefreshRandomAngle();

    public void AdaptSkinPreview() => _monoFeedItem?.AdaptSkinPreview();
}
