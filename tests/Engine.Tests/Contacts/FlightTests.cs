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

        Assert.Equal(5, highest, 0.1f);
        Assert.Equal(6, landings[0], 0.2f);
        Assert.InRange(landings.Count, 3, 6);
        Assert.False(flight.IsFlying);
        Assert.Equal(0, flight.Transform.Position.Y);
    }

    [Fact]
    public void A_burst_throws_away_from_itself_and_the_near_ones_harder()
    {
        var near = Burst(new Vector3(1, 0, 0));
        var far = Burst(new Vector3(-4, 0, 0));
        Assert.True(near.X > 0 && far.X < 0 && near.Y > 0);
        Assert.True(near.Length() > far.Length());
        Assert.Equal(Vector3.Zero, Burst(new Vector3(0, 0, 11)));
    }

    private static Vector3 Burst(Vector3 place)
    {
        var flight = new SceneObject("piece").Add<Flight>();
        flight.Transform.Position = place;
        flight.ThrowFrom(Vector3.Zero, speed: 10, radius: 10, lift: 2);
        return flight.Velocity;
    }
}
