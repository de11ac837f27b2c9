/*
 * Follows three orbs on an OrbRotator from their appearance to their removal.
 */
using System.Numerics;
using Coilrun.Util;
using Engine;

namespace Game.Tests.Coilrun.Util;

public sealed class OrbRotatorTests : IDisposable
{
    private readonly Host _host = TestHost.Start();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Orbs_appear_one_by_one_spread_evenly_and_leave_oldest_first()
    {
        var ring = new SceneObject("Ring").Add<OrbRotator>();
        ring.Init(new SceneObject("Orb"));
        ring.AddOrbs(3, 0.6f);
        var orbs = ring.Transform.Children.ToArray();
        // Over 0.6 s the three start in turn: at 0.4 s the first is full-grown and the third still
        // has no size.
        _host.Run(0.4);
        Assert.Equal((Vector3.One, Vector3.Zero), (orbs[0].LocalScale, orbs[2].LocalScale));
        _host.Run(0.4);
        Assert.Equal(Vector3.One, orbs[2].LocalScale);
        // Three even points on a circle of radius 1 lie √3 apart.
        for (int i = 0; i < 3; i++)
            Assert.Equal(MathF.Sqrt(3), Vector3.Distance(orbs[i].Position, orbs[(i + 1) % 3].Position), 1e-4f);

        ring.RemoveOrbs(2);
        ring.Release();
        // The two oldest are still shrinking here.
        Assert.Equal(orbs[..2], ring.Transform.Children);
        _host.Run(0.3);
        Assert.Empty(ring.Transform.Children);
    }
}
