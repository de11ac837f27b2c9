/*
 * Lays out five snakes in five materials under a perspective camera, and behind them a board that
 * shows what a second camera draws into a texture. Open places the snakes, hands out the materials
 * by position and ends with AddPreview, which sets up a single head on a layer of its own. Both
 * cameras look into the same scene, so their culling masks must stay opposites: one leaves that
 * layer out, the other draws nothing else.
 */
using System.Numerics;
using Coilrun.Snake;
using Engine;
using Engine.Drawing;
using Engine.Models;

namespace Gallery.World;

/// <summary>What the match hardly shows: materials of all kinds, a perspective camera, and one that draws into a texture.</summary>
internal static class CameraScene
{
    private const int PreviewLayer = 5;

    public static void Open(ModelLibrary models)
    {
        new Arena(models, "Grassland", 1).AddGround(halfWidth: 80, north: 60);
        var camera = Show.Camera(new Vector3(0, 0, 2), 20);
        camera.IsOrthographic = false;
        camera.FieldOfView = 30;
        camera.Transform.Position = new Vector3(0, 48, -44);
        camera.CullingMask = ~(1 << PreviewLayer);

        Material[] materials =
        [
            new(),
            new() { Color = Color.White.WithAlpha(0.4f) },
            new() { Color = Color.Parse("#8FC8FF") },
            new() { OutlineColor = Color.Parse("#FFE04A"), OutlineWidth = 3 },
            new() { Glow = 1 },
        ];
        for (int i = 0; i < materials.Length; i++)
        {
            // Five materials give columns at -7.2, -3.6, 0, 3.6 and 7.2. The lookup by position
            // below turns this around: a part at x 4.6 gives 4.6 / 3.6 = 1.28, rounded 1, plus 2
            // is material 3. A sixth material would need a new offset and clamp there as well.
            float x = (i - 2) * 3.6f;
            SnakeFigure.Place(new Skin(models, "Coral"), 1, 7, 0, EMood.Calm, x, -4, x + 1, -1, x - 1, 3, x, 7);
        }

        // Each snake stands in its own column.
        foreach (var model in Host.Current.FindAll<Model>())
            model.Material = materials[Math.Clamp((int)MathF.Round(model.Transform.Position.X / 3.6f) + 2, 0, 4)];
        // Comes after the materials are handed out, or the preview's head at x 0 would be given
        // the third one.
        AddPreview(models, new Texture(512, 384));
    }

    private static void AddPreview(ModelLibrary models, Texture texture)
    {
        var head = Show.Model(models.Find("Skins/King/Head")!, new Vector3(0, 100, 0), Space.FromEuler(0, 150, 0), 1);
        head.Layer = PreviewLayer;
        var camera = Show.Camera(new Vector3(0, 101.3f, 0), 2.4f);
        camera.CullingMask = 1 << PreviewLayer;
        camera.Background = Color.Parse("#FFF8EA80");
        camera.Target = texture;

        var board = new SceneObject("Board").Add<Board>();
        board.Transform.SetPlace(new Vector3(0, 4, 16), Space.FromEuler(45, 0, 0));
        board.Texture = texture;
        // 16 by 12 units keep the 4:3 of the 512 by 384 texture, so the picture is not stretched.
        board.HalfSize = new Vector2(8, 6);
    }
}
