/*
 * Composes whole scenes on one host: staged matches from near and far, and sheets of skins, feed,
 * faces or single models. Each public method sets its camera, lays the ground and then places its
 * figures, from fixed numbers or from a grid worked out from the count. Snake and Fill hold what
 * several scenes have in common, and Find turns a model's name into its mesh. Nothing here clears
 * the host, so scenes opened on the same one add up.
 */
using System.Numerics;
using Coilrun.Feed;
using Coilrun.Skin;
using Coilrun.Snake;
using Engine;
using Engine.Drawing;
using Engine.Models;
using Ostrel.Util;

namespace Gallery.World;

/// <summary>Scenes that show how the world is drawn, without any of the game's rules.</summary>
internal sealed class WorldScenes(Host host, ModelLibrary models)
{
    /// <summary>
    /// Pairs of x and z. The length must stay even, since the loop in Match reads two numbers at a
    /// time.
    /// </summary>
    private static readonly float[] Drops = [9.6f, -20.2f, 7.8f, -21.4f, 8.9f, -23.2f, 6.6f, -23.4f, 5.0f, -22.0f, 3.6f, -23.8f, 5.2f, -25.2f, 2.2f, -25.6f, 7.6f, -25.6f];

    public void Match(string arenaName)
    {
        Show.Camera(Vector3.Zero, 20);
        var arena = new Arena(models, arenaName, 1);
        arena.AddGround(halfWidth: 80, north: 26.6f);
        // Scale, number of parts and turn of the head come first, then the path from the head
        // backwards. This one has a scale of 1.3, 15 parts, a head turned by -12 degrees, and
        // begins at x -2.2, z 0.6.
        Snake("Coral", 1.3f, 15, -12, -2.2f, 0.6f, 1.4f, 2.6f, 4.0f, -1.6f, 1.2f, -6.2f, -3.2f, -9.4f, -4.6f, -14.6f, -0.5f, -18.6f, 5, -19);
        Snake("King", 1.7f, 12, 10, -5.2f, 10, -8.4f, 14, -13, 13, -20, 16, -26, 18);
        Snake("Bee", 0.95f, 9, 10, 7.2f, 9, 8.6f, 12.5f, 5.6f, 16, 8, 18, 11, 18);
        Snake("Shark", 1.05f, 10, -10, 6.5f, -9, 10, -11, 11, -15, 8, -18, 9, -23);
        Snake("Bunny", 0.9f, 7, 0, -8.2f, -8.2f, -9.4f, -4.8f, -8, -2, -9.6f, 1);
        Snake("Dragon", 1.15f, 9, 0, -7.2f, -20.5f, -9, -25, -5, -28, 0, -29);
        arena.AddPickup("Speed", 8.2f, 2.4f, 10);
        arena.AddPickup("Shield", -2.4f, -20.4f, -14);
        arena.AddPickup("Magnet", 2.2f, -13.4f, 14);
        // i counts numbers and not drops, so it goes up by 2. The third argument swings between
        // 0.9 and 1.3, and the last grows by 60 from one drop to the next.
        for (int i = 0; i < Drops.Length; i += 2) arena.AddDrop(Drops[i], Drops[i + 1], 1.1f + 0.2f * MathF.Sin(i), i * 30);
        Fill(arena, wall: 21, wide: 14, deep: 32, top: 17.5f, count: 7);
    }

    /// <summary>
    /// Takes in 35 / 20 = 1.75 times as much as Match, and the extents given to Fill are larger to
    /// suit, such as a wall at 38 in place of 21.
    /// </summary>
    public void Far(string arenaName)
    {
        Show.Camera(Vector3.Zero, 35);
        var arena = new Arena(models, arenaName, 1.7f);
        arena.AddGround(halfWidth: 80, north: 43.6f);
        Snake("Coral", 2.1f, 26, 12, -1, 4, -3, -4, 4, -11, 7, -20, 0, -28, -10, -27, -13, -18, -10, -10);
        Snake("King", 2.7f, 18, 0, 9, 17, 14, 23, 9, 29, -1, 27, -8, 31, -16, 30, -30, 28);
        Snake("Unicorn", 1.6f, 16, 10, -10.5f, 12, -14.5f, 7, -12, 1, -17, -5, -24, -6);
        Snake("Ninja", 1.9f, 14, 0, 13, -8, 17, -2, 14, 5, 18, 12, 26, 12);
        Snake("Turtle", 1.5f, 15, -12, 7, -34, 13, -31, 17.5f, -36, 13, -42, 4, -43, -2, -48);
        Snake("Bee", 1.1f, 10, 0, -16, -33, -12, -37, -15, -42, -10, -46);
        Snake("Shark", 1.2f, 11, 0, 14.5f, -18.5f, 18.5f, -20.5f, 16, -24, 19, -28);
        Snake("Blip", 1.0f, 8, 0, -14.5f, 21.5f, -10.5f, 20, -7, 22, -2, 20);
        arena.AddPickup("Speed", 6.5f, 5.5f, 10);
        arena.AddPickup("Shield", -4, -16, -16);
        arena.AddPickup("Magnet", -6, -36, 14);
        Fill(arena, wall: 38, wide: 26, deep: 62, top: 33, count: 9);
    }

    /// <summary>Up to twelve skins in rows of three.</summary>
    public void Snakes(params string[] names)
    {
        Show.Camera(Vector3.Zero, 28.5f);
        new Arena(models, "Grassland", 1).AddGround(halfWidth: 100, north: 80);
        for (int i = 0; i < names.Length; i++)
        {
            // Places run from left to right and from far to near: the first is at -10.7, 28.2 and
            // the twelfth at 10.7, -25.8. A thirteenth would be at z -43.8, outside the 28.5 *
            // 1.414 = 40.3 that the slanted camera shows.
            float x = (i % 3 - 1) * 10.7f, z = (1.5f - i / 3) * 18 + 1.2f;
            // Mirrors the right column in each row and the middle one in every second row. The
            // sign goes into the turn of the head and all x offsets alike, so a mirrored snake
            // keeps its shape.
            float side = i % 3 == 2 || (i % 3 == 1 && i / 3 % 2 == 1) ? -1 : 1;
            Snake(
                names[i], 1.42f, 8, -28 * side,
                x - 1.9f * side, z - 3.0f, x + 0.9f * side, z - 1.2f, x + 3.0f * side, z + 1.8f, x + 0.6f * side, z + 4.6f,
                x - 2.9f * side, z + 4.0f, x - 4.4f * side, z + 1.2f, x - 4 * side, z - 2);
        }
    }

    /// <summary>All skins, twice as far away as <see cref="Far"/> shows them.</summary>
    public void Crowd(string arenaName)
    {
        const float CameraSize = 70;
        Show.Camera(Vector3.Zero, CameraSize);
        new Arena(models, arenaName, 1.7f).AddGround(halfWidth: 160, north: 160, halfDepth: 160);
        SkinManager.Instance.Init();
        var skins = SkinManager.Instance.GetAllSkinItems();
        // On the slanted picture a step back counts less than one aside.
        var size = new Vector2(CameraSize * 2 * Screen.Aspect, CameraSize * 2 * 1.4142f) * 0.97f;
        // Chosen so that a cell is about 1.7 times as deep as it is wide. At an aspect of 0.5625,
        // 100 skins give the root of 100 * 0.398 * 1.7 = 67.6, which is 8.2, so 9 columns, and
        // then 12 rows.
        int columns = (int)MathF.Ceiling(MathF.Sqrt(skins.Count * size.X / size.Y * 1.7f));
        int rows = (skins.Count + columns - 1) / columns;
        var cell = new Vector2(size.X / columns, size.Y / rows);
        for (int i = 0; i < skins.Count; i++)
        {
            float x = ((i % columns) - ((columns - 1) / 2f)) * cell.X, z = (((rows - 1) / 2f) - (i / columns)) * cell.Y;
            float bend = i % 2 == 0 ? 0.9f : -0.9f;
            // The path is one cell deep, from 0.4 in front of its middle to 0.6 behind it, so it
            // shrinks with the rows. The eight parts may end before the path does.
            Snake(
                skins[i].Look.ToString(), 1.15f, 8, 0,
                x - bend, z - (cell.Y * 0.4f), x + bend, z - (cell.Y * 0.1f), x - bend, z + (cell.Y * 0.25f), x + bend, z + (cell.Y * 0.6f));
        }
    }

    /// <summary>Each look of feed once from near, and beside it as small as in a match.</summary>
    public void Feed(string arenaName)
    {
        const int Columns = 5;
        const int Small = 3;
        Show.Camera(Vector3.Zero, 22);
        new Arena(models, arenaName, 1.7f).AddGround(halfWidth: 100, north: 100, halfDepth: 100);
        FeedManager.Instance.Init();
        var looks = FeedManager.Instance.GetFeedItemList()!;
        for (int i = 0; i < looks.Count; i++)
        {
            // Six rows of five are centred on the origin, from z 24 down to -24; more looks than
            // 30 would run on towards the viewer.
            var place = new Vector3((i % Columns - 2) * 4.9f, 0, (2.5f - i / Columns) * 9.6f);
            ObjectUtil.Instantiate(looks[i], null, place + new Vector3(-0.6f, 0, 0), new Vector3(2));
            // The pieces go -1, 0, 1, which puts them at -2.2, 0 and 2.2 around the middle of the
            // large one. The large one's angle is left as it was made.
            for (int piece = -1; piece < Small - 1; piece++)
                ObjectUtil.Instantiate(looks[i], null, place + new Vector3(1.7f, 0, piece * 2.2f), Vector3.One)?.RefreshRandomAngle();
        }
    }

    /// <summary>The faces of some skins, a row each: calm, hungry and worried, coming and going.</summary>
    public void Faces(float cameraSize, params string[] names)
    {
        const int Columns = 6;
        Show.Camera(Vector3.Zero, cameraSize);
        new Arena(models, "Grassland", 1).AddGround(halfWidth: 100, north: 80);
        for (int i = 0; i < names.Length * Columns; i++)
        {
            int column = i % Columns;
            float x = (column - 2.5f) * 3.5f;
            float z = (((names.Length - 1) / 2f) - (i / Columns)) * 9;
            // In even columns the head lies at z - 2 with the body behind it, so the snake comes
            // towards the camera; in odd ones everything is turned around and it goes away.
            float way = column % 2 == 0 ? 1 : -1;
            var skin = new Skin(models, names[i / Columns]);
            // Two neighbouring columns share a mood: column 3 gives 3 / 2 = 1. The cast relies on
            // the first three values of EMood being the calm, hungry and worried ones, in this
            // order.
            SnakeFigure.Place(skin, 1, 5, 0, (EMood)(column / 2), x, z - (2 * way), x + 0.7f, z, x, z + (5 * way));
        }
    }

    /// <summary>Any models, large, in rows of three.</summary>
    public void Models(params string[] names)
    {
        Show.Camera(Vector3.Zero, 9);
        new Arena(models, "Grassland", 1).AddGround(halfWidth: 100, north: 80);
        // The first division is a whole one and gives the index of the last row, the second finds
        // the middle. Seven names give 6 / 3 = 2 and then 1, so the rows lie at z 5, 0 and -5.
        float middle = (names.Length - 1) / 3 / 2f;
        for (int i = 0; i < names.Length; i++)
            Show.Model(Find(names[i]), new Vector3((i % 3 - 1) * 3.4f, 0, (middle - i / 3) * 5), Quaternion.Identity, 2).Add<BlobShadow>().Radius = 1.4f;
    }

    private Mesh Find(string name)
    {
        if (models.Find(name) is { } mesh) return mesh;
        // Looks for names to offer in the message. If the name is itself a file with models, those
        // are listed; otherwise its last piece is cut off, so a misspelt "Skins/King/Hed" lists
        // what "Skins/King" has. A name without a slash is cut down to an empty one.
        string file = models.NamesIn(name).Count > 0 ? name : name[..Math.Max(name.LastIndexOf('/'), 0)];
        throw new ArgumentException($"There is no model {name}. In {file} are {string.Join(", ", models.NamesIn(file))}");
    }

    private void Snake(string skin, float scale, int parts, float headTurn, params float[] path) =>
        SnakeFigure.Place(new Skin(models, skin), scale, parts, headTurn, EMood.Calm, path);

    /// <summary>
    /// The wall and the background share one distance and one count, while decoration gets twelve
    /// times the count: 7 makes 84.
    /// </summary>
    private void Fill(Arena arena, float wall, float wide, float deep, float top, int count)
    {
        arena.KeepShadows(host);
        arena.AddFeed(wide, deep, top);
        arena.AddDecoration(count * 12, wide, deep, top);
        arena.AddWall(wall, count);
        arena.AddBackground(wall, count);
    }
}
