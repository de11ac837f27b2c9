/*
 * Checks how a SnakePath carries a body behind its head. Straight lays a resting body along -z,
 * Follow then takes the head's place frame by frame, and the tests read PlaceOf, where a part lies
 * on the path, and ShiftOf, the offset added to that place for what is seen. OnCurve supplies a
 * circling head whose place depends on time alone, so that frame rates can be compared.
 */
using System.Numerics;
using Coilrun.Snake;
using Engine;

namespace Game.Tests.Coilrun.Snake;

public sealed class SnakePathTests
{
    [Fact]
    public void A_head_that_went_two_and_a_half_distances_sets_two_points()
    {
        var path = Straight(parts: 4, distance: 1);
        // The head passes z = 1 and z = 2 in one call, so both become points and path[0] is 2.
        // Count stays 4, as two points leave at the far end. Parts are measured from the head, not
        // from the newest point: part 1 lies at 2.5 - 1 = 1.5, part 3 at 2.5 - 3 = -0.5.
        path.Follow(new Vector3(0, 0, 2.5f), 1);
        Assert.Equal(4, path.Count);
        Near(new Vector3(0, 0, 2), path[0]);
        Near(new Vector3(0, 0, 1.5f), path.PlaceOf(1));
        Near(new Vector3(0, 0, -0.5f), path.PlaceOf(3));
    }

    /// <summary>However often a second is cut into frames, the body lies on the same line behind the same curve.</summary>
    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void The_body_lies_alike_at_any_frame_rate(int framesPerSecond)
    {
        var usual = BodyAfterACurve(60);
        var other = BodyAfterACurve(framesPerSecond);
        for (int i = 0; i < usual.Count; i++) Near(usual[i], other[i], within: 0.12f);
    }

    [Fact]
    public void Parts_never_jump_also_while_growing_in_a_turn()
    {
        var path = Straight(parts: 20, distance: 1.2f);
        var before = Enumerable.Range(1, 19).Select(path.PlaceOf).ToList();
        float distance = 1.2f;
        for (int frame = 0; frame < 600; frame++)
        {
            // The distance grows from 1.2 to 1.5 in 600 frames. Part 19 thereby falls back 19 *
            // 0.0005, about 0.01, per frame, while the head moves 0.2. The limit of 0.3 leaves
            // room for both but not for a skipped point.
            distance += 0.0005f;
            path.Follow(OnCurve(frame / 60f), distance);
            for (int part = 1; part < 20; part++)
            {
                var now = path.PlaceOf(part);
                Assert.InRange(Vector3.Distance(before[part - 1], now), 0, 0.3f);
                before[part - 1] = now;
            }
        }
    }

    [Fact]
    public void Who_turns_right_round_is_seen_beside_himself()
    {
        var path = Straight(parts: 20, distance: 1);
        for (float way = 0; way < 6; way += 0.2f) path.Follow(new Vector3(0, 0, -way), 1);
        // With the head near z = -6, part 9 is 6 back to the turn and 3 down the old way, near z =
        // -3, and part 12 is near z = -6. Those are the four that Skip(8).Take(4) picks.
        var seen = Enumerable.Range(1, 19).Select(part => path.PlaceOf(part) + path.ShiftOf(part)).ToList();
        // Those that still come the old way, and lie beside the head and its neck.
        Assert.All(seen.Skip(8).Take(4), static place => Assert.InRange(Math.Abs(place.X), 1.5, 2.1));
        // They stand where they stood, and nobody sees the far end move.
        Assert.All(Enumerable.Range(1, 19), part => Assert.Equal(0, path.PlaceOf(part).X));
        Assert.Equal(0, seen[^1].X);
    }

    /// <summary>Also while a hand plays with the stick.</summary>
    [Theory]
    [InlineData(180, 20)]
    [InlineData(180, 7)]
    [InlineData(175, 30)]
    [InlineData(90, 5)]
    [InlineData(60, 4)]
    [InlineData(130, 12)]
    public void What_one_sees_never_jumps(float degrees, int framesBetween)
    {
        var path = Straight(parts: 20, distance: 1.2f);
        var head = Vector3.Zero;
        var before = new Vector3[20];
        float most = 0;
        // Steps so small that only a jump is long.
        for (int step = 0; step < 9000; step++)
        {
            // The two integer divisions hold the heading for 10 * framesBetween steps. With 180
            // and 20 the head turns round after each 200 steps, or 4 units.
            head += Vector3.Transform(Vector3.UnitZ * 0.02f, Space.FromEuler(0, step / 10 / framesBetween * degrees, 0));
            path.Follow(head, 1.2f);
            for (int part = 1; part < 20; part++)
            {
                var now = path.ShiftOf(part);
                most = Math.Max(most, Vector3.Distance(before[part], now));
                before[part] = now;
            }
        }

        Assert.InRange(most, 0, 0.1f);
    }

    private static List<Vector3> BodyAfterACurve(int framesPerSecond)
    {
        var path = Straight(parts: 12, distance: 1.2f);
        // Counting from 1 to three full seconds ends at the same moment for any rate, so the heads
        // stand in one place when the bodies are compared.
        for (int frame = 1; frame <= framesPerSecond * 3; frame++) path.Follow(OnCurve((float)frame / framesPerSecond), 1.2f);
        return [.. Enumerable.Range(1, 11).Select(path.PlaceOf)];
    }

    // 12 units a second on a circle of radius 6 that starts along +z.
    private static Vector3 OnCurve(float seconds) => new(6 - 6 * MathF.Cos(seconds * 2), 0, 6 * MathF.Sin(seconds * 2));

    private static SnakePath Straight(int parts, float distance)
    {
        var path = new SnakePath(parts);
        for (int i = 0; i < parts; i++) path.AddLast(new Vector3(0, 0, -i * distance));
        return path;
    }

    private static void Near(Vector3 expected, Vector3 actual, float within = 0.0001f) =>
        Assert.True(Vector3.Distance(expected, actual) <= within, $"expected {expected}, was {actual}");
}
