using System.Numerics;
using Coilrun.Feed;
using Coilrun.Skin;
using Engine;
using Engine.Content;
using Engine.Overlay;
using Engine.UI;

namespace Gallery;

/// <summary>Many pictures on one sheet, each on light and on dark ground and with its name.</summary>
internal static class PictureSheet
{
    private const string Folder = "Icon/";

    private static readonly Vector2 Cell = new(230, 160);
    private static readonly Color Ink = Color.Parse("#22305A");
    private static readonly TextStyle Name = new() { Size = 13, Color = Ink };

    /// <summary>What lies below "Icon/".</summary>
    /// <param name="host">Where they are shown.</param>
    /// <param name="beginning">Of the names that are wanted, without the folder that all share.</param>
    public static void ShowIcons(Host host, string beginning)
    {
        var names = host.Content.PathsOf(typeof(Picture), Folder + beginning);
        if (names.Count == 0) throw new ArgumentException($"No picture's name begins with {Folder}{beginning}");
        Open([.. names.Select(name => (name[Folder.Length..], host.Content.Get<Picture>(name)))]);
    }

    /// <summary>What players see of each skin and each feed look where they choose one.</summary>
    public static void ShowThumbnails()
    {
        SkinManager.Instance.Init();
        FeedManager.Instance.Init();
        var skins = SkinManager.Instance.GetAllSkinItems().Select(static skin => ($"Skin/{skin.ID}", (Picture?)skin.Thumbnail));
        var feeds = (FeedManager.Instance.GetFeedItemList() ?? []).Select(static feed => ($"Feed/{feed.ID}", (Picture?)feed.Thumbnail));
        Open([.. skins, .. feeds]);
    }

    private static void Open(IReadOnlyList<(string Name, Picture? Picture)> pictures)
    {
        int columns = FindColumns(pictures.Count);
        int rows = (pictures.Count + columns - 1) / columns;

        var ground = new SceneObject("Pictures", place: new RectTransform()).Add<Box>();
        ground.Fill = Color.Parse("#FDF0D6");
        var grid = new SceneObject("Grid", ground.Transform, place: new RectTransform()).Add<Grid>();
        (grid.Cell, grid.Columns) = (Cell, columns);
        grid.Place.LocalScale = new Vector3(FindScale(columns, rows));
        foreach (var (name, picture) in pictures) Show(picture, name, grid.Transform);
    }

    // With which they are largest.
    private static int FindColumns(int count) =>
        Enumerable.Range(1, count).MaxBy(columns => FindScale(columns, (count + columns - 1) / columns));

    private static float FindScale(int columns, int rows) =>
        MathF.Min(Canvases.Size.X / (columns * Cell.X), Canvases.Size.Y / (rows * Cell.Y));

    private static void Show(Picture? picture, string name, Transform grid)
    {
        var cell = new SceneObject(name, grid, place: new RectTransform()).Transform;
        Show(picture, cell, -55, Color.Parse("#FFFFFF"));
        Show(picture, cell, 55, Color.Parse("#2F4DAE"));
        var caption = Add<Text>(cell, new Vector2(0, -59), new Vector2(Cell.X, 34));
        int last = name.LastIndexOf('/') + 1;
        (caption.Value, caption.Style, caption.IsPlain) = ($"{name[..last]}\n{name[last..]}", Name, true);
    }

    private static void Show(Picture? picture, Transform cell, float x, Color ground)
    {
        var image = Add<Image>(cell, new Vector2(x, 20), new Vector2(108));
        (image.Fill, image.Corner, image.Picture) = (ground, 12, picture);
    }

    private static T Add<T>(Transform parent, Vector2 at, Vector2 size)
        where T : Widget, new()
    {
        var widget = new SceneObject(typeof(T).Name, parent, place: new RectTransform()).Add<T>();
        (widget.Place.Width, widget.Place.Height, widget.Place.AnchoredPosition) = (size.X, size.Y, at);
        return widget;
    }
}
