using Coilrun;
using Coilrun.Feed;
using Coilrun.Preview;
using Coilrun.Skin;
using Engine;
using Engine.UI;
using Ostrel.Util;

namespace Gallery;

/// <summary>The moving picture of a skin or of feed, as shops and reward views show it.</summary>
internal static class PreviewScene
{
    private const float Side = 700;

    /// <param name="host">Where it is opened.</param>
    /// <param name="name">Of a template in "Preview".</param>
    /// <param name="id">Of the skin or the feed.</param>
    /// <param name="seconds">The moment.</param>
    public static void Open(Host host, string name, int id, double seconds)
    {
        ObjectLayer.Register(host.Contacts.Layers);
        SkinManager.Instance.Init();
        FeedManager.Instance.Init();
        var ground = new SceneObject("Ground", place: new RectTransform()).Add<Box>();
        ground.Fill = Color.Parse("#79CFE0");
        var image = new SceneObject("Picture", ground.Transform, place: new RectTransform()).Add<RawImage>();
        (image.Place.Width, image.Place.Height, image.Fill, image.Corner) = (Side, Side, Color.Parse("#FFF8EA"), 40);
        string path = $"Preview/{name}";
        if (name.StartsWith("Skin", StringComparison.Ordinal) && ObjectUtil.OpenView<SkinPreview>(path, ground.Transform) is { } skin)
        {
            image.Texture = skin.RT;
            skin.RefreshSkin(SkinManager.Instance.GetSkinItem(id));
        }
        else if (ObjectUtil.OpenView<FeedPreview>(path, ground.Transform) is { } feed)
        {
            image.Texture = feed.RT;
            feed.RefreshFeed(id);
        }

        host.Run(seconds);
    }
}
