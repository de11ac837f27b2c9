/*
 * Walks a recipe line by line and gathers surfaces and marks in one MeshBuilder, from which Build
 * makes the mesh at the end. Add sends each line to Use, AddMark or AddShape, and Use calls Add
 * again for the recipe it names, with placement, colours, line width and depth handed down in a
 * Setting. Order matters: the last ball is remembered across recipes, so a cap in a used or worn
 * recipe can land on a ball added earlier.
 */
using System.Numerics;
using Engine.Drawing;

namespace Engine.Models;

/// <summary>Turns a recipe and all that it uses into one mesh.</summary>
internal sealed class RecipeBuilder(Func<string, RecipeFile?> findFile)
{
    /// <summary>
    /// Ends the recursion of a recipe that uses itself: sixteen uses may nest, and the seventeenth
    /// throws instead of overflowing the stack.
    /// </summary>
    private const int DeepestUse = 16;

    /// <summary>
    /// Flips x. It goes between a line's own placement and the outer one, so things are mirrored
    /// across the recipe's own middle, wherever the recipe stands.
    /// </summary>
    private static readonly Matrix4x4 Mirror = Matrix4x4.CreateScale(-1, 1, 1);

    private readonly MeshBuilder _mesh = new();

    // What caps, patches and belts are painted on: the last ball, where it stands in its recipe, and where that one stands.
    private (Matrix4x4 Place, Matrix4x4 Outer) _ball = (Matrix4x4.Identity, Matrix4x4.Identity);

    /// <param name="findFile">Gives a file by its path, or none.</param>
    /// <param name="colors">Replaces the colours that the recipe's file gives.</param>
    /// <param name="worn">The paths of recipes that are put on it in its colours.</param>
    public static Mesh Build(
        Func<string, RecipeFile?> findFile, RecipeFile file, string name, Palette colors, params IReadOnlyList<string> worn)
    {
        var builder = new RecipeBuilder(findFile);
        var lines = file.Find(name) ?? throw file.Error(1, $"there is no recipe '{name}'");
        builder.Add(file, lines, new Setting(Matrix4x4.Identity, colors, 1, 0));
        // Worn recipes come last, so their caps, patches and belts fall on the last ball so far
        // unless they bring their own. Their colours are the file's with the caller's on top;
        // "colours" lines inside the main recipe don't reach them.
        foreach (string path in worn)
            builder.Use(file, RecipeLine.Use(path), new Setting(Matrix4x4.Identity, file.Colors.With(colors), 1, 0));
        return builder._mesh.Build($"{file.Path}/{name}")
            ?? throw file.Error(lines[0].Number, $"'{name}' is too large for one mesh");
    }

    private void Add(RecipeFile file, IReadOnlyList<RecipeLine> lines, Setting setting)
    {
        // The file's colours are only defaults, and those from the user of the recipe win. A
        // "colours" line then changes the local palette for the lines below it and for what they
        // use, not for the caller.
        var colors = file.Colors.With(setting.Colors);
        foreach (var line in lines)
        {
            if (line.Word == "colours")
            {
                colors = file.With(colors, line);
            }
            else if (line.Word == "use")
            {
                Use(file, line, setting with { Colors = colors });
            }
            else if (line.Word == "mark")
            {
                AddMark(line, setting.Outer, isMirrored: false);
                if (line.Has("mirror")) AddMark(line, setting.Outer, isMirrored: true);
            }
            else
            {
                AddShape(file, line, setting with { Colors = colors });
            }
        }
    }

    private void Use(RecipeFile file, RecipeLine line, Setting setting)
    {
        if (setting.Depth == DeepestUse) throw file.Error(line.Number, $"'{line.Subject}' uses itself");
        // "animals/cat/Head" is recipe "Head" in file "animals/cat"; without a slash the whole
        // subject is a recipe of the same file.
        int slash = line.Subject.LastIndexOf('/');
        var other = slash < 0 ? file : findFile(line.Subject[..slash]);
        var lines = other?.Find(line.Subject[(slash + 1)..]) ?? throw file.Error(line.Number, $"no recipe '{line.Subject}'");
        // Row vectors: the line's own placement applies first, then the outer one. Line widths
        // multiply, so 0.5 within 2 gives 1.
        Add(other, lines, new Setting(line.Place * setting.Outer, setting.Colors, setting.Line * line.Value("line", 1), setting.Depth + 1));
    }

    private void AddMark(RecipeLine line, Matrix4x4 outer, bool isMirrored)
    {
        var place = line.Place * (isMirrored ? Mirror : Matrix4x4.Identity) * outer;
        var turn = line.Rotation;
        // Mirroring across x keeps a turn about x and reverses those about y and z: 30 degrees
        // about y become -30.
        if (isMirrored) turn = new Quaternion(turn.X, -turn.Y, -turn.Z, turn.W);
        // The first row is where the unit x axis ends up, so its length is the scale along x, with
        // outer scales included: size 2 within 0.5 gives 1.
        float size = new Vector3(place.M11, place.M12, place.M13).Length();
        _mesh.Add(new MeshMark(line.Subject, place.Translation, turn, size));
    }

    private void AddShape(RecipeFile file, RecipeLine line, Setting setting)
    {
        bool isOnBall = line.Word is "cap" or "patch" or "belt";
        if (line.Word == "ball") _ball = (line.Place, setting.Outer);
        // Something painted takes both matrices of the ball and none of its own recipe's. They
        // stay apart so that the mirror below can still go between them.
        var (place, outer) = isOnBall ? _ball : (line.Place, setting.Outer);
        var surface = ShapeOf(line);
        var paint = PaintOf(file, line, setting, isOnBall);
        _mesh.Add(surface, place * outer, paint);
        // A ball at x = 1 gets a twin at x = -1, but only the first is remembered; a cap reaches
        // the twin through its own "mirror".
        if (line.Has("mirror")) _mesh.Add(surface, place * Mirror * outer, paint);
    }

    /// <summary>
    /// "seg 20" on a ball gives 20 segments and still 5 rings, while "wide 30" on a cap serves for
    /// both directions. The box's bevel is divided by its size so that stretching doesn't widen it:
    /// 0.15 at size 3 1 1 becomes 0.05 along x, and 0.9 is the limit. The last arm is the plate, so
    /// a new shape word needs an arm of its own.
    /// </summary>
    private static Surface ShapeOf(RecipeLine line) => line.Word switch
    {
        "ball" => RoundShapes.Ball(line.Count("seg", 12), (int)line.Second("seg", 5), line.Value("cut", -85)),
        "cap" => RoundShapes.Cap(
            line.Vector("dir", Vector3.UnitY),
            line.Has("wide") ? new Vector2(line.Value("wide", 0), line.Second("wide")) : new Vector2(30),
            line.Count("seg", 8),
            line.Count("rings", 1),
            line.Value("turn", 0),
            line.Value("lift", 0.02f)),
        "patch" => RoundShapes.Patch(line.Vector("dir", Vector3.UnitY), line.Numbers("poly"), line.Value("lift", 0.02f)),
        "belt" => RoundShapes.Belt(
            line.Value("off", 0),
            line.Value("wide", 0.3f),
            line.Count("seg", 10),
            line.Value("turn", 0),
            line.Value("reach", 112),
            line.Value("lift", 0.035f)),
        "lathe" => TurnedShapes.Lathe(line.Numbers("prof"), line.Count("seg", 10)),
        "cone" => TurnedShapes.Cone(line.Count("seg", 8)),
        "capsule" => TurnedShapes.Capsule(line.Count("seg", 8)),
        "ring" => TurnedShapes.Ring(line.Value("tube", 0.3f), line.Count("seg", 12), (int)line.Second("seg", 6), line.Value("arc", 360)),
        "box" => CutShapes.Box(Vector3.Min(new Vector3(0.9f), new Vector3(line.Value("bevel", 0.15f)) / line.Vector("size", Vector3.One))),
        _ => CutShapes.Plate(line.Numbers("poly"), line.Value("bevel", 0.12f)),
    };

    /// <summary>
    /// Colours come from the palette as it stands at this line, and an unknown name throws with the
    /// line's number. Without "edge" the outline's colour is derived from the fill.
    /// </summary>
    private static Paint PaintOf(RecipeFile file, RecipeLine line, Setting setting, bool isOnBall)
    {
        Color Find(string name) =>
            setting.Colors.TryFind(name, out var color) ? color : throw file.Error(line.Number, $"no colour '{name}'");

        var color = Find(line.Subject);
        return new Paint(color, line.Edge is null ? Paint.OutlineOf(color) : Find(line.Edge))
        {
            Gloss = line.Value("gloss", setting.Colors.Gloss),
            Glow = line.Value("glow", 0),
            // What is painted on a ball lies inside its outline.
            Line = isOnBall ? 0 : line.Value("line", 1) * setting.Line * setting.Colors.Line,
            Ends = line.Value("ends", 0),
            IsFlat = line.Has("flat"),
        };
    }

    /// <summary>What a recipe gets from the one that uses it.</summary>
    private readonly record struct Setting(Matrix4x4 Outer, Palette Colors, float Line, int Depth);
}
