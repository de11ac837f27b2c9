/*
 * Throws an object at two frame lengths and checks its height, landings and final rest against the
 * numbers of a parabola.
 */
using System.Numerics;
using Engine.Contacts;

namespace Engine.Tests.Contacts;

public sealed class FlightTests : IDisposable
{
    private readonly Host _host = TestHost.Start();

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(1 / 60.0)]
    [InlineData(1 / 20.0)]
    public void What_is_thrown_falls_bounces_lower_and_lower_and_comes_to_rest(double frame)
    {
        var flight = new SceneObject("feather").Add<Flight>();
        var landings = new List<float>();
        flight.Landed += () => landings.Add(flight.Transform.Position.X);
        flight.Gravity = 10;
        flight.Throw(new Vector3(3, 10, 0));
        float highest = 0;
        for (double time = 0; time < 10; time += frame)
        {
            _host.Step(frame);
            highest = MathF.Max(highest, flight.Transform.Position.Y);
            Assert.True(flight.Transform.Position.Y >= 0);
        }

        // Thrown up at 10 against a gravity of 10, it climbs 10 * 10 / (2 * 10) = 5.
        Assert.Equal(5, highest, 0.1f);
        // It is back down after 2 * 10 / 10 = 2 seconds, which at 3 per second makes 6.
        Assert.Equal(6, landings[0], 0.2f);
        Assert.InRange(landings.Count, 3, 6);
        Assert.False(flight.IsFlying);
        Assert.Equal(0, flight.Transform.Position.Y);
    }
}
