/*
 * Builds a motionless snake from separate models, one for each part, along a curve through points
 * on the ground. Place gets the parts' places from AlongPath, which walks the fine points made by
 * Smooth; AddHead then makes the head with its eyes, and the loop adds tail and body, each looking
 * at the part before it. The parts are not children of the head, so moving the returned object
 * leaves the body where it is.
 */
using System.Numerics;
using Coilrun.Skin;
using Coilrun.Snake;
using Engine;
using Engine.Drawing;

namespace Gallery.World;

/// <summary>A snake that only lies there to be looked at.</summary>
internal static class SnakeFigure
{
    /// <param name="skin">Its looks.</param>
    /// <param name="scale">Radius of a body part.</param>
    /// <param name="parts">Head included.</param>
    /// <param name="headTurn">Degrees by which the head looks away from its path.</param>
    /// <param name="mood">What its face shows.</param>
    /// <param name="path">x and z pairs, from the head backwards.</param>
    /// <returns>Its head.</returns>
    public static SceneObject Place(Skin skin, float scale, int parts, float headTurn, EMood mood, params float[] path)
    {
        // A path too short for all parts gives fewer places, and the last of them still becomes
        // the tail. At least two places are needed, because the head's direction is taken from the
        // first two.
        var places = AlongPath(path, scale, parts);
        var forward = Vector3.Transform(Vector3.Normalize(places[0] - places[1]), Space.FromEuler(0, headTurn, 0));
        var head = AddHead(skin, places[0], forward, scale, mood);
        for (int i = places.Count - 1; i > 0; i--)
        {
            bool isTail = i == places.Count - 1;
            // Body parts taper towards the tail, and the tail mesh keeps the full scale. With 10
            // places, part 6 has 0.25 and a size of 0.98, part 8 has 0.75 and a size of 0.83; up
            // to part 5 nothing shrinks.
            float nearEnd = MathF.Max(0, i - (places.Count - 5)) / 4f;
            float size = isTail ? scale : scale * (1 - 0.3f * nearEnd * nearEnd);
            var part = Show.Model(isTail ? skin.Tail : skin.BodyAt(i), places[i], Space.Look(places[i - 1] - places[i]), size);
            part.Add<BlobShadow>();
        }

        return head;
    }

    private static SceneObject AddHead(Skin skin, Vector3 position, Vector3 forward, float scale, EMood mood)
    {
        var head = Show.Model(skin.Head, position, Space.Look(forward), scale);
        head.Add<BlobShadow>().Radius = 1.9f;
        var eyes = head.Add<SnakeEyes>();
        eyes.Head = head.Get<Model>();
        (eyes.EyeMesh, eyes.HungryMesh, eyes.WorriedMesh, eyes.GlintMesh) = (skin.Eye, skin.HungryEye, skin.WorriedEye, skin.Glint);
        eyes.Mood = mood;
        eyes.Fit(skin.Head);
        return head;
    }

    private static List<Vector3> AlongPath(float[] path, float scale, int parts)
    {
        var points = Smooth(path);
        var places = new List<Vector3> { points[0] };
        // The first gap, behind the head, is 12 percent wider than the others.
        float gone = 0, next = SkinFigure.Gap * scale * 1.12f;
        for (int i = 1; i < points.Count && places.Count < parts; i++)
        {
            gone += Vector3.Distance(points[i], points[i - 1]);
            if (gone < next) continue;
            places.Add(points[i]);
            // Counts on from the wanted length and not from the one reached, so the small
            // overshoot at each fine point does not add up along the snake.
            next += SkinFigure.Gap * scale;
        }

        return places;
    }

    /// <summary>
    /// Runs a Catmull-Rom curve through the corners, so the path passes through each given point. A
    /// section leaves out its own end, which the next one begins with; the very last corner is
    /// therefore only approached.
    /// </summary>
    private static List<Vector3> Smooth(float[] path)
    {
        const int Steps = 40;
        int count = path.Length / 2;
        // The curve needs a neighbour on both sides of a section, so the ends are mirrored
        // outwards: corners at x 0 and 2 give one at -2 before them.
        Vector3 Corner(int i) => i < 0 ? 2 * Corner(0) - Corner(1)
            : i >= count ? 2 * Corner(count - 1) - Corner(count - 2)
            : new Vector3(path[2 * i], 0, path[2 * i + 1]);

        var points = new List<Vector3>();
        for (int i = 0; i + 1 < count; i++)
        {
            var (a, b, c, d) = (Corner(i - 1), Corner(i), Corner(i + 1), Corner(i + 2));
            for (int step = 0; step < Steps; step++)
            {
                float t = step / (float)Steps;
                points.Add((2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t) / 2);
            }
        }

        return points;
    }
}
