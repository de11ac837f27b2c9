/*
 * Checks the turns of Space, the places of nested transforms and the random numbers of the host's
 * Chance. Ahead is positive z, right is positive x, and angles are in degrees. Vectors are mostly
 * compared by distance through Near, since turning leaves small rounding errors.
 */
using System.Numerics;

namespace Engine.Tests.Scene;

public sealed class SpaceTests : IDisposable
{
    private readonly Host _host = TestHost.Start();

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(0, 90, 0, 1, 0, 0)] // a turn about y brings ahead to the right
    [InlineData(90, 0, 0, 0, -1, 0)] // a turn about x looks down
    [InlineData(90, 90, 0, 0, -1, 0)] // first x, then y
    public void Euler_angles_turn_left_handed(float x, float y, float z, float lookX, float lookY, float lookZ) =>
        Near(new Vector3(lookX, lookY, lookZ), Vector3.Transform(Vector3.UnitZ, Space.FromEuler(x, y, z)));

    [Fact]
    public void Angles_come_back_between_0_and_360()
    {
        // Near compares plain numbers, so -10 in place of 350 would fail. At x = 90 turns about y
        // and z share one axis and many pairs fit; here y takes the whole turn and z comes back as
        // 0.
        foreach (var angles in new Vector3[] { new(10, 350, 200), new(300, 20, 0), new(0, 0, 0), new(90, 45, 0) })
            Near(angles, Space.ToEuler(Space.FromEuler(angles)), 0.1f);
    }

    /// <summary>
    /// Straight up and down run along the usual up axis, where a cross product with it gives no
    /// sideways axis.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(0, 0, -3)]
    [InlineData(0, 1, 0)]
    [InlineData(0, -1, 0)]
    [InlineData(-2, 5, 1)]
    public void Looking_along_a_direction_turns_ahead_into_it(float x, float y, float z)
    {
        var direction = new Vector3(x, y, z);
        Near(Vector3.Normalize(direction), Vector3.Transform(Vector3.UnitZ, Space.Look(direction)));
    }

    [Fact]
    public void Too_short_vectors_have_no_direction()
    {
        Assert.Equal(Vector3.Zero, Space.Normalize(new Vector3(1e-6f, 0, 0)));
        Assert.Equal(Quaternion.Identity, Space.Look(Vector3.Zero));
    }

    [Fact]
    public void A_child_follows_its_parent_and_keeps_its_place_when_it_moves_out()
    {
        var parent = new SceneObject("parent").Transform;
        var child = new SceneObject("child", parent).Transform;
        child.LocalPosition = new(0, 0, 2);
        Near(new(0, 0, 2), child.Position);
        int stamp = child.ChangeStamp;
        parent.Position = new(10, 0, 0);
        parent.LocalScale = new(2);
        parent.Euler = new(0, 90, 0);
        // (0, 0, 2) doubled is (0, 0, 4), turned it is (4, 0, 0), and moved by 10 it ends at 14.
        Near(new(14, 0, 0), child.Position);
        Assert.NotEqual(stamp, child.ChangeStamp);

        child.SetParent(null);
        Near(new(14, 0, 0), child.Position);
        Near(new(2), child.LocalScale);
        Near(new(0, 90, 0), child.Euler, 0.01f);
        child.SetParent(parent, keepWorldPlace: false);
        // The world place (14, 0, 0) became the local one: doubled to 28, turned to (0, 0, -28),
        // then moved by 10 along x.
        Near(new(10, 0, -28), child.Position, 0.001f);
    }

    [Fact]
    public void Chance_repeats_from_a_saved_state_and_keeps_its_borders()
    {
        var chance = _host.Chance;
        var state = chance.State;
        // ToList draws the numbers now; left lazy, they would be drawn only after the state is set
        // back.
        var first = Enumerable.Range(0, 50).Select(_ => chance.Range(0, 3)).ToList();
        chance.State = state;
        Assert.Equal(first, Enumerable.Range(0, 50).Select(_ => chance.Range(0, 3)));
        // For whole numbers the upper border 3 is left out, while the empty range from 7 to 7
        // gives 7.
        Assert.Equal([0, 1, 2], first.Distinct().Order());
        Assert.Equal(7, chance.Range(7, 7));
        Assert.All(Enumerable.Range(0, 1000), _ => Assert.InRange(chance.Range(-1f, 1f), -1f, 1f));
    }

    private static void Near(Vector3 expected, Vector3 actual, float within = 0.0001f) =>
        Assert.True(Vector3.Distance(expected, actual) <= within, $"expected {expected}, was {actual}");
}
