/*
 * Checks the plain arithmetic of the preview without starting a host: the camera size, the path
 * behind a moving head, and a curve through three points.
 */
using System.Numerics;
using Coilrun.Preview;
using Coilrun.Util;

namespace Game.Tests.Coilrun.Preview;

public class PreviewRulesTests
{
    /// <summary>
    /// The first screen is narrower than 16:9 and comes out by its width: 13 * 1080 / 1440 = 9.75.
    /// </summary>
    [Theory]
    [InlineData(1080, 2400, 9.75)]
    [InlineData(1440, 2560, 13)] // exactly 16:9 goes by its height
    [InlineData(720, 1280, 6.5)]
    public void The_camera_sees_more_on_a_larger_screen(float width, float height, float size) =>
        Assert.Equal(size, PreviewRules.OrthoSize(width, height), 4);

    [Fact]
    public void The_path_follows_a_head_that_makes_several_steps_at_once()
    {
        var path = new List<Vector3> { Vector3.Zero, new(0, 0, -1.15f), new(0, 0, -2.3f), new(0, 0, -3.45f) };
        float share = HeadPath.Follow(path, new Vector3(0, 0, 3), 1.15f);
        // A move of 3 holds two steps of 1.15, so two points join in front and the two last ones
        // drop off. The 3 - 2.3 = 0.7 left over is returned as a share of the next step.
        Assert.Equal([2.3f, 1.15f, 0, -1.15f], path.Select(place => MathF.Round(place.Z, 3)));
        Assert.Equal(0.7f / 1.15f, share, 4);
    }

    [Fact]
    public void A_curve_begins_and_ends_at_its_outer_points_and_is_pulled_by_the_others()
    {
        Vector3[] points = [Vector3.Zero, new(2, 0, 0), new(2, 0, 2)];
        Assert.Equal((Vector3.Zero, new Vector3(2, 0, 0)), PreviewRules.AlongCurve(points, 0));
        Assert.Equal(points[^1], PreviewRules.AlongCurve(points, 1).Place);
        // Halfway, the points weigh 0.25, 0.5 and 0.25, so X is 1 + 0.5 = 1.5 and Z is 0.5. The
        // second value lies halfway between the last two points.
        Assert.Equal((new Vector3(1.5f, 0, 0.5f), new Vector3(2, 0, 1)), PreviewRules.AlongCurve(points, 0.5f));
    }
}
