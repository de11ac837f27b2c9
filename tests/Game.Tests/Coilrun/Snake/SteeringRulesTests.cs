/*
 * Checks the pure direction rules in SteeringRules and the turn a FieldWall gives to a head that
 * meets it. Rotations are compared by the direction they give to +z, so two quaternions for the
 * same turn count as equal.
 */
using System.Numerics;
using Coilrun.Field;
using Coilrun.Snake;
using Engine;
using Engine.Contacts;

namespace Game.Tests.Coilrun.Snake;

public sealed class SteeringRulesTests
{
    /// <summary>
    /// The last row shows that a stick pushed by 0.3 still gives a direction of length 1. A stick
    /// at rest gives null, no heading at all.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0, 1)]
    [InlineData(1, 0, 1, 0)]
    [InlineData(0, -0.3f, 0, -1)]
    public void Up_on_the_stick_is_ahead_and_right_is_right(float stickX, float stickY, float x, float z)
    {
        var heading = SteeringRules.Heading(new Vector2(stickX, stickY)) ?? default;
        AssertNear(new Vector3(x, 0, z), Vector3.Transform(Vector3.UnitZ, heading));
        Assert.Null(SteeringRules.Heading(Vector2.Zero));
    }

    [Theory]
    [InlineData(95, 0.8f, -0.8f)] // before the wall at x = 100
    [InlineData(100.5f, 0.8f, -0.8f)] // in it, on the way out
    [InlineData(100.5f, -0.8f, -0.8f)] // in it, on the way back
    [InlineData(130, 0.8f, -0.8f)] // behind it
    [InlineData(130, -0.8f, -0.8f)]
    public void A_wall_turns_every_head_into_the_arena(float headX, float forwardX, float turnedX)
    {
        using var host = TestHost.Start();
        var wall = new SceneObject("Wall").Add<FieldWall>();
        wall.Transform.Position = new Vector3(100, 0, 0);
        wall.Transform.Rotation = Space.FromEuler(0, -90, 0);
        // Turned by -90 degrees, the wall looks towards -x. The box is 20 deep and set back by 10,
        // so it fills x = 100 to 120, and a head at 130 is past it.
        var box = wall.SceneObject.Add<BoxCollider>();
        (box.Size, box.Offset, wall.Collider) = (new Vector3(300, 20, 20), new Vector3(0, 0, -10), box);
        var turned = wall.GetReflectionRotation(new Vector3(headX, 0, 7), new Vector3(forwardX, 0, 0.6f));
        AssertNear(new Vector3(turnedX, 0, 0.6f), Vector3.Transform(Vector3.UnitZ, turned));
    }

    /// <summary>
    /// With the slope of the normal kept, the mirrored way would be about (0, -0.92, 0.38), down
    /// into the ground and still forward. The expected -z is what the flat part of the normal
    /// gives.
    /// </summary>
    [Fact]
    public void Whoever_bumps_into_something_high_up_stays_on_the_ground() =>
        AssertNear(-Vector3.UnitZ, SteeringRules.Mirror(Vector3.UnitZ, Space.Normalize(new Vector3(0, -3, -2))));

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-4f, $"{actual} instead of {expected}");
}
