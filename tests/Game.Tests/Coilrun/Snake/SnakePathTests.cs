using System.Numerics;
using Coilrun.Snake;

namespace Game.Tests.Coilrun.Snake;

public sealed class SnakePathTests
{
    [Fact]
    public void A_head_that_went_two_and_a_half_distances_sets_two_points()
    {
        var path = Straight(parts: 4, distance: 1);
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

    private static List<Vector3> BodyAfterACurve(int framesPerSecond)
    {
        var path = Straight(parts: 12, distance: 1.2f);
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
