/*
 * Checks the conversions between world, viewport, screen and clip space, and the test that decides
 * whether a sphere is in view. Add gives each test the same tilted camera, orthographic or in
 * perspective, after a host has been started. Viewport points run from 0 to 1 across the picture,
 * with the distance along the view direction as z. Most checks go there and back again, so an
 * error in one direction shows.
 */
using System.Numerics;
using Engine.Drawing;

namespace Engine.Tests.Drawing;

public class LensTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void World_and_viewport_points_convert_both_ways_as_the_picture_shows_them(bool isOrthographic)
    {
        using var host = TestHost.Start();
        var camera = Add(isOrthographic);
        var target = camera.Transform.Position + camera.Transform.Forward * 40;

        Equal(new Vector3(0.5f, 0.5f, 40), camera.WorldToViewportPoint(target));
        // Half of the screen is 540 by 960, so the host's screen measures 1080 by 1920; z stays a
        // distance and is not scaled.
        Equal(new Vector3(540, 960, 40), camera.WorldToScreenPoint(target));
        Assert.True(camera.WorldToViewportPoint(target + Vector3.UnitX).X > 0.5f, "x goes to the right");
        Assert.True(camera.WorldToViewportPoint(target + Vector3.UnitZ).Y > 0.5f, "ahead is up");

        // The depths 30, 55 and 12 lie within the clip range of 10 to 60 used below. The last
        // point is outside the picture, and must convert all the same.
        foreach (var point in new[] { new Vector3(0, 0, 30), new Vector3(0.9f, 0.2f, 55), new Vector3(-1, 3, 12) })
        {
            var world = camera.ViewportToWorldPoint(point);
            Equal(point, camera.WorldToViewportPoint(world));
            Equal(world, camera.ScreenToWorldPoint(camera.WorldToScreenPoint(world)));
            var clip = Vector4.Transform(new Vector4(world, 1), camera.Lens.ToClip(10, 60));
            // Clip space runs from -1 to 1 after the division by W, so 0.8 becomes (0.8 + 1) / 2 =
            // 0.9. Its depth has another scale, hence z is left out here.
            Equal(point with { Z = 0 }, new Vector3((clip.X / clip.W + 1) / 2, (clip.Y / clip.W + 1) / 2, 0));
            Assert.InRange(clip.Z / clip.W, -1, 1);
        }
    }

    [Fact]
    public void Size_is_half_the_height_seen_and_the_field_of_view_is_vertical()
    {
        using var host = TestHost.Start();
        var flat = Add(isOrthographic: true);
        var deep = Add(isOrthographic: false);

        Equal(flat.Transform.Position + flat.Transform.Up * 20, flat.ViewportToWorldPoint(new Vector3(0.5f, 1, 0)));
        // The top edge is half of the 30 degrees away from the middle, hence 15.
        var top = deep.ViewportToWorldPoint(new Vector3(0.5f, 1, 10)) - deep.Transform.Position;
        Assert.Equal(15, Space.Angle(top, deep.Transform.Forward), 3);
    }

    // A sphere that is dropped too early would pop at the edge of the screen.
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_sphere_is_seen_as_long_as_any_of_its_surface_is(bool isOrthographic)
    {
        using var host = TestHost.Start();
        var lens = Add(isOrthographic).Lens;
        const float Radius = 3;
        foreach (var edge in new[] { new Vector3(0, 0.5f, 40), new Vector3(1, 0.5f, 40), new Vector3(0.5f, 0, 40), new Vector3(0.5f, 1, 40) })
        {
            var onEdge = lens.ToWorld(edge);
            var middle = lens.ToWorld(new Vector3(0.5f, 0.5f, 40));
            var outward = Vector3.Normalize(onEdge - middle);
            // With radius 3, a centre 2.97 beyond the edge still reaches in. At 3.6 it does not,
            // even in perspective, where the slanted edge is nearer: 3.6 * cos 15° is about 3.48.
            Assert.True(lens.Sees(onEdge + outward * Radius * 0.99f, Radius, out _));
            Assert.False(lens.Sees(onEdge + outward * Radius * 1.2f, Radius, out _));
        }
    }

    private static Camera Add(bool isOrthographic)
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Transform.SetPlace(new Vector3(3, 50, -20), Space.FromEuler(45, 0, 0));
        (camera.IsOrthographic, camera.OrthographicSize, camera.FieldOfView) = (isOrthographic, 20, 30);
        return camera;
    }

    private static void Equal(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"expected {expected}, got {actual}");
}
