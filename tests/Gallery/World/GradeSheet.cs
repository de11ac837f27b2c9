/*
 * Draws a sheet of skins with a row for each shape and a cell for each skin, in which lie a large
 * snake, a small one and a caption. Open chooses the rows, splits them into blocks side by side,
 * fits the camera to them, and calls AddSnakes and Write for each cell. Snakes and caption are
 * placed from the same middle point, one in the world and the other on the canvas, so the two
 * conversions must go on agreeing with the camera.
 */
using System.Numerics;
using Coilrun.Skin;
using Coilrun.Snake;
using Engine;
using Engine.Content;
using Engine.Drawing;
using Engine.Models;
using Engine.UI;

namespace Gallery.World;

/// <summary>Shapes that come in several grades, a row each: its skins from cheap to dear, from near and from far away.</summary>
internal static class GradeSheet
{
    // At 1080x1920 one block of rows shows the small snakes as a match does from far away.
    private const float BlockCameraSize = 70;
    private const int RowsInBlock = 9;
    private const float FarSize = 1.15f;
    private const float NearSize = 1.9f;

    private static readonly TextStyle Caption = new() { Size = 12, Color = Color.Parse("#22305A") };

    /// <param name="models">What builds them.</param>
    /// <param name="shapes">The shapes that are wanted; all when there is none.</param>
    public static void Open(ModelLibrary models, params string[] shapes)
    {
        SkinManager.Instance.Init();
        // Without named shapes a row needs at least two different grades to be shown; a shape
        // asked for by name is shown even with one.
        var rows = SkinManager.Instance.GetAllSkinItems()
            .GroupBy(static skin => skin.Look.Shape)
            .Where(row => shapes.Length > 0 ? shapes.Contains(row.Key) : row.DistinctBy(static skin => skin.Grade).Skip(1).Any())
            .OrderBy(static row => row.Key, StringComparer.Ordinal)
            .Select(static row => row.OrderBy(static skin => skin.Grade).ToArray())
            .ToArray();
        // A name that matches nothing is passed over as long as another one gives a row. With no
        // rows at all there would be no blocks, and the division for the rows in a block would
        // fail.
        if (rows.Length == 0) throw new ArgumentException($"No skin has a shape {string.Join(", ", shapes)}");

        // More blocks also mean a larger camera, which adds room both aside and in depth, hence
        // the root. With 20 rows, 20 / 9 is 2.22, its root 1.49, so there are 2 blocks of (20 + 1)
        // / 2 = 10 rows and a camera size of 140.
        int blocks = (int)MathF.Ceiling(MathF.Sqrt(rows.Length / (float)RowsInBlock));
        int rowsInBlock = (rows.Length + blocks - 1) / blocks;
        float cameraSize = BlockCameraSize * blocks;
        Show.Camera(Vector3.Zero, cameraSize);
        new Arena(models, "Grassland", 1.7f).AddGround(halfWidth: 3 * cameraSize, north: 3 * cameraSize, halfDepth: 3 * cameraSize);
        // On the slanted picture a step back counts less than one aside.
        var block = new Vector2(BlockCameraSize * 2 * Screen.Aspect, cameraSize * 2 * MathF.Sqrt(2) / rowsInBlock);
        var captions = new SceneObject("Captions", place: new RectTransform()).Transform;
        for (int i = 0; i < rows.Length; i++)
        {
            // Centres the blocks around x 0: two of them have their left edges at -1 and 0 block
            // widths.
            float left = ((i / rowsInBlock) - (blocks / 2f)) * block.X;
            float z = (((rowsInBlock - 1) / 2f) - (i % rowsInBlock)) * block.Y;
            // The longest row sets the cell width for all, so cells line up and shorter rows end
            // early.
            float width = block.X / rows.Max(static row => row.Length);
            for (int j = 0; j < rows[i].Length; j++)
            {
                var middle = new Vector2(left + ((j + 0.5f) * width), z);
                AddSnakes(models, rows[i][j], middle);
                // The caption sits 9.6 in front of the middle. Pitched by 45 degrees, 10 units of
                // depth look like 7.07, hence the root of a half, and the picture's height of
                // twice the camera size is then stretched to the canvas height.
                Write(captions, rows[i][j], (middle - new Vector2(0, 9.6f)) * new Vector2(1, MathF.Sqrt(0.5f)) * Canvases.Size.Y / (2 * cameraSize), 1f / blocks);
            }
        }
    }

    private static void AddSnakes(ModelLibrary models, SkinItem item, Vector2 middle)
    {
        var skin = new Skin(models, item.Look.ToString());
        var (x, z) = (middle.X, middle.Y);
        Add(NearSize, 6, x - 4.4f, z - 3, x - 1.4f, z - 0.4f, x - 3.8f, z + 4, x - 1, z + 9, x - 2, z + 16);
        Add(FarSize, 9, x + 4.2f, z - 4, x + 5.4f, z - 1, x + 4, z + 3, x + 5.4f, z + 7, x + 4.8f, z + 12);

        void Add(float size, int parts, params float[] path)
        {
            var head = SnakeFigure.Place(skin, size, parts, 0, EMood.Calm, path);
            // Runs for both sizes, so accessories can be judged from near and far; a skin without
            // a set keeps a bare head.
            item.AccessorySet?.DressHead(head.Transform, item.Look, transformationLevel: 0, useCameraCulling: false);
        }
    }

    private static void Write(Transform captions, SkinItem skin, Vector2 at, float scale)
    {
        var text = new SceneObject(skin.MaterialName, captions, place: new RectTransform()).Add<Text>();
        (text.Place.Width, text.Place.Height, text.Place.AnchoredPosition) = (160, 20, at);
        // The scale is one over the number of blocks, so captions shrink just as the snakes do
        // when the camera takes in more.
        text.Place.LocalScale = new Vector3(scale);
        (text.Value, text.Style, text.IsPlain) = ($"{skin.MaterialName}: {skin.Grade}", Caption, true);
    }
}
