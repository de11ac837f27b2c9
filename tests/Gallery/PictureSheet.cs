/*
 * Lays out pictures with captions in a grid that fills the canvas. The public methods gather
 * icons, thumbnails or skins and hand them to Open, which shows each picture on a light and a dark
 * ground, or to ShowTiles, which puts one or two skins into a cell. Both get their grid from
 * MakeGrid, which picks the number of columns and scales the whole, so positions inside a cell are
 * in unscaled units. Skins and feeds are read only after Init of their managers.
 */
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
    private static readonly Vector2 Tile = new(156, 172);
    private static readonly Color Ink = Color.Parse("#22305A");
    private static readonly TextStyle Name = new() { Size = 13, Color = Ink };

    /// <summary>What lies below "Icon/".</summary>
    /// <param name="host">Where they are shown.</param>
    /// <param name="beginning">Of the names that are wanted, without the folder that all share.</param>
    public static void ShowIcons(Host host, string beginning)
    {
        var names = host.Content.PathsOf(typeof(Picture), Folder + beginning);
        // An empty list would fail later in MakeGrid, with a message that doesn't name the cause.
        if (names.Count == 0) throw new ArgumentException($"No picture's name begins with {Folder}{beginning}");
        // The caption leaves out the folder, but the picture is fetched by its full path.
        Open([.. names.Select(name => (name[Folder.Length..], host.Content.Get<Picture>(name)))]);
    }

    /// <summary>What players see of each skin and each feed look where they choose one.</summary>
    public static void ShowThumbnails()
    {
        SkinManager.Instance.Init();
        FeedManager.Instance.Init();
        var skins = SkinManager.Instance.GetAllSkinItems().Select(static skin => ($"Skin/{skin.ID}", (Picture?)skin.Thumbnail));
        // Without a list of feeds the sheet shows the skins alone.
        var feeds = (FeedManager.Instance.GetFeedItemList() ?? []).Select(static feed => ($"Feed/{feed.ID}", (Picture?)feed.Thumbnail));
        Open([.. skins, .. feeds]);
    }

    /// <summary>All skins as the tiles of a shop show them.</summary>
    public static void ShowSkins()
    {
        SkinManager.Instance.Init();
        ShowTiles([.. SkinManager.Instance.GetAllSkinItems()], tiles: 1);
    }

    /// <summary>The pairs of skins that are closest in colour.</summary>
    public static void ShowTwins(int pairs)
    {
        SkinManager.Instance.Init();
        // Each pair is flattened to two neighbours in the list, which ShowTiles puts back together
        // with two tiles to a cell.
        ShowTiles([.. SkinTwins.Find(SkinManager.Instance.GetAllSkinItems(), pairs).SelectMany(static pair => new[] { pair.One, pair.Other })], tiles: 2);
    }

    /// <summary>
    /// The number of skins must be a multiple of tiles, since each cell reads that many from the
    /// list.
    /// </summary>
    private static void ShowTiles(IReadOnlyList<SkinItem> skins, int tiles)
    {
        var cell = new Vector2(Tile.X * tiles, Tile.Y);
        var grid = MakeGrid(skins.Count / tiles, cell);
        for (int i = 0; i < skins.Count; i += tiles)
        {
            var place = new SceneObject(skins[i].MaterialName, grid, place: new RectTransform()).Transform;
            for (int j = 0; j < tiles; j++)
            {
                // Centres the tiles around the middle of the cell: one stands at 0, two at -73 and
                // 73.
                float x = (j - ((tiles - 1) / 2f)) * (Tile.X - 10);
                Show(skins[i + j].Thumbnail, place, new Vector2(x, 10), 140, Color.Parse("#FFF8EA"));
                Write(place, new Vector2(x, -72), new Vector2(Tile.X, 20), $"{skins[i + j].ID} {skins[i + j].MaterialName}");
            }
        }
    }

    private static void Open(IReadOnlyList<(string Name, Picture? Picture)> pictures)
    {
        var grid = MakeGrid(pictures.Count, Cell);
        foreach (var (name, picture) in pictures) Show(picture, name, grid);
    }

    /// <summary>
    /// Needs a count of at least 1, because MaxBy throws when there is no number of columns to
    /// choose from.
    /// </summary>
    private static Transform MakeGrid(int count, Vector2 cell)
    {
        // With as many columns the cells are largest.
        int columns = Enumerable.Range(1, count).MaxBy(columns => FindScale(cell, columns, count));
        var ground = new SceneObject("Pictures", place: new RectTransform()).Add<Box>();
        ground.Fill = Color.Parse("#FDF0D6");
        var grid = new SceneObject("Grid", ground.Transform, place: new RectTransform()).Add<Grid>();
        (grid.Cell, grid.Columns) = (cell, columns);
        // Scaling the grid shrinks or enlarges cells, pictures and captions together, while the
        // ground behind keeps its size.
        grid.Place.LocalScale = new Vector3(FindScale(cell, columns, count));
        return grid.Transform;
    }

    /// <summary>
    /// The smaller of the scales by width and by height, so that the grid fits both ways. Rows are
    /// rounded up: 10 cells in 4 columns take (10 + 3) / 4 = 3.
    /// </summary>
    private static float FindScale(Vector2 cell, int columns, int count) =>
        MathF.Min(Canvases.Size.X / (columns * cell.X), Canvases.Size.Y / ((count + columns - 1) / columns * cell.Y));

    private static void Show(Picture? picture, string name, Transform grid)
    {
        var cell = new SceneObject(name, grid, place: new RectTransform()).Transform;
        Show(picture, cell, new Vector2(-55, 20), 108, Color.Parse("#FFFFFF"));
        Show(picture, cell, new Vector2(55, 20), 108, Color.Parse("#2F4DAE"));
        // Breaks the caption behind the last slash: "Skin/7" becomes "Skin/" above "7". Without a
        // slash LastIndexOf gives -1, so the first line stays empty and the second has the whole
        // name.
        int last = name.LastIndexOf('/') + 1;
        Write(cell, new Vector2(0, -59), new Vector2(Cell.X, 34), $"{name[..last]}\n{name[last..]}");
    }

    private static void Write(Transform cell, Vector2 at, Vector2 size, string text)
    {
        // Plain, so that a name with something like a tag in it shows as it is written.
        var caption = Add<Text>(cell, at, size);
        (caption.Value, caption.Style, caption.IsPlain) = (text, Name, true);
    }

    private static void Show(Picture? picture, Transform cell, Vector2 at, float side, Color ground)
    {
        var image = Add<Image>(cell, at, new Vector2(side));
        (image.Fill, image.Corner, image.Picture) = (ground, 12, picture);
    }

    /// <summary>
    /// Each widget gets an object of its own with a RectTransform. The position is that of the
    /// anchored middle within the parent, before the grid's scale.
    /// </summary>
    private static T Add<T>(Transform parent, Vector2 at, Vector2 size)
        where T : Widget, new()
    {
        var widget = new SceneObject(typeof(T).Name, parent, place: new RectTransform()).Add<T>();
        (widget.Place.Width, widget.Place.Height, widget.Place.AnchoredPosition) = (size.X, size.Y, at);
        return widget;
    }
}
