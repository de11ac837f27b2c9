/*
 * Plays particle effects from short recipes and checks how many particles live, where they are,
 * how they look and what the effect's controls do. Show puts an effect with a single emitter on
 * the shared object; the host then carries time on, and the tests read the emitter's living
 * particles. Many tests begin with a step of a thousandth of a second, which brings out the first
 * burst while its particles have hardly aged, so that the time run afterwards is close to their
 * age.
 */
using System.Numerics;
using Engine.Particles;

namespace Engine.Tests.Particles;

public sealed class ParticleTests : IDisposable
{
    private readonly Host _host = TestHost.Start();
    private readonly SceneObject _thing = new("thing");

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// A loop of 0.5 with a life of 1.2 keeps three bursts alive: at 20.1 seconds those from 19,
    /// 19.5 and 20, so 15. A steady rate settles at rate times life, 200 * 0.5 = 100. With a length
    /// and no loop it stops at 20 * 2 = 40.
    /// </summary>
    [Theory]
    [InlineData("burst 5\n burst 3 at 0.5\n life 9", 0.1, 5)]
    [InlineData("burst 5\n burst 3 at 0.5\n life 9", 0.6, 8)]
    [InlineData("burst 5\n burst 3 at 0.5\n life 9", 3, 8)]
    [InlineData("burst 5\n loop 0.5\n life 1.2", 0.6, 10)]
    [InlineData("burst 5\n loop 0.5\n life 1.2", 20.1, 15)]
    [InlineData("rate 20\n length 2\n life 9", 1, 20)]
    [InlineData("rate 20\n length 2\n life 9", 8, 40)]
    [InlineData("rate 200\n loop\n life 0.5", 20, 100)]
    public void As_many_live_as_come_and_have_not_ended(string settings, double seconds, int number)
    {
        var effect = Show(settings);
        _host.Run(seconds);
        // Up to two off is fine, as a birth or an end may fall into the frame before or after.
        Assert.Equal(number, effect.Emitters[0].Living.Length, 2.0);
    }

    [Fact]
    public void They_fall_slow_down_and_end()
    {
        var effect = Show("burst 1\n speed 0\n gravity 10\n life 1.9");
        _host.Step(0.001);
        _host.Run(1);
        // Half of 10 times one second squared, downward. The tolerance leaves room for the sum
        // over single frames.
        Assert.Equal(-5, effect.Emitters[0].Living[0].Position.Y, 0.1);
        Assert.True(effect.IsAlive);
        _host.Run(1);
        Assert.False(effect.IsAlive);

        effect = Show("burst 1\n speed 8\n drag 2\n life 60");
        _host.Run(30);
        // Speed fades by the drag, so the whole way comes near 8 / 2 = 4 however long the particle
        // lives; after 30 seconds nothing worth counting is left.
        Assert.Equal(4, effect.Emitters[0].Living[0].Position.Length(), 0.1);
    }

    [Theory]
    [InlineData("", 0)]
    [InlineData("stays-in-world", 100)]
    public void They_go_with_their_object_or_stay_in_the_world(string settings, float place)
    {
        _thing.Transform.Position = new Vector3(100, 0, 0);
        _thing.Transform.LocalScale = new Vector3(2);
        // Born at 100 under a scale of 2, before the object moves. By default a particle's place
        // and size are kept in the object's space: 1 from the middle, size 3. With
        // 'stays-in-world' the scale goes in at birth, so it has gone 2 from where it was born, at
        // size 6.
        var effect = Show($"burst 1\n speed 1\n life 9\n size 3\n{settings}");
        _host.Step(0.001);
        _thing.Transform.Position = Vector3.Zero;
        _host.Run(1);
        var particle = effect.Emitters[0].Living[0];
        Assert.Equal(place == 0 ? 1 : 2, Vector3.Distance(new Vector3(place, 0, 0), particle.Position), 0.01);
        Assert.Equal(place == 0 ? 3 : 6, particle.Size);
    }

    [Theory]
    [InlineData("point", 0, 0, 0)]
    [InlineData("sphere 2", 2, 2, 2)]
    [InlineData("circle 2", 2, 2, 0)]
    [InlineData("disc 2", 2, 0, 2)]
    [InlineData("cone 30 2", 2, 0, 2)]
    [InlineData("edge 2", 2, 0, 0)]
    public void They_begin_all_over_their_shape(string shape, float x, float y, float z)
    {
        // At speed 0 the particles stay where they were born, and 2000 of them come close to each
        // edge of the shape.
        var effect = Show($"burst 2000\n speed 0\n life 9\n from {shape}");
        _host.Step(0.001);
        // The box starts at the middle, which each shape here surrounds, so growing it from there
        // gives the right bounds.
        var (least, most) = (Vector3.Zero, Vector3.Zero);
        foreach (var particle in effect.Emitters[0].Living)
            (least, most) = (Vector3.Min(least, particle.Position), Vector3.Max(most, particle.Position));
        Assert.True(Vector3.Distance(new Vector3(x, y, z), most) < 0.3f, $"{most}");
        Assert.True(Vector3.Distance(-new Vector3(x, y, z), least) < 0.3f, $"{least}");
    }

    [Fact]
    public void Code_sets_colours_and_speed()
    {
        var effect = Show("burst 1\n life 1\n color #FF0000\n color-over-life #FFFFFF #FFFFFF00");
        effect.StartColor = new Color(0, 1, 0);
        // Slows the effect's whole time, so after a second the particle is halfway through its
        // life of 1 and its alpha is at 80.
        effect.Speed = 0.5f;
        _host.Step(0.001);
        _host.Run(1);
        Assert.Equal("#00FF0080", Shown(effect).ToString());
        effect.ColorOverLife = Gradient.Even(Color.White, Color.Black);
        // No frame in between: the colour is worked out when asked for, from the start colour
        // times the gradient at the particle's age.
        Assert.Equal("#008000FF", Shown(effect).ToString());

        static Color Shown(ParticleEffect effect) => effect.Emitters[0].ColorOf(effect.Emitters[0].Living[0]);
    }

    [Fact]
    public void An_effect_plays_stops_restarts_and_ends_with_its_object()
    {
        var effect = Show("rate 60\n loop\n life 1");
        _host.Run(0.5);
        effect.Stop();
        // Stop ends only the births. About 30 particles are there, the oldest 0.75 seconds old, so
        // they live on.
        _host.Run(0.25);
        Assert.Equal((false, true), (effect.IsPlaying, effect.IsAlive));
        effect.Play();
        _host.Run(0.1);
        // Play adds new ones to those still alive, whereas Restart clears them first: 60 a second
        // for 0.1 seconds gives about 6.
        Assert.True(effect.Emitters[0].Living.Length > 30);
        effect.Restart();
        _host.Run(0.1);
        Assert.InRange(effect.Emitters[0].Living.Length, 4, 8);
        effect.Reset();
        _host.Run(0.1);
        // Reset clears as well but leaves the effect stopped, so the time run in between brings no
        // new ones.
        Assert.False(effect.IsAlive);

        _thing.SetActive(false);
        _thing.SetActive(true);
        // Switching the object on starts the effect again even after a Reset, and switching it off
        // removes its particles at once.
        Assert.True(effect.IsPlaying);
        _host.Run(0.5);
        _thing.SetActive(false);
        Assert.False(effect.IsAlive);
    }

    [Fact]
    public void Effects_allocate_nothing_and_leave_the_chance_of_the_game_alone()
    {
        Show("rate 500\n loop\n life 0.3 1\n from cone 20 1\n size-over-life 0 1 0\n color-over-life #FFFFFF #FFFFFF00\n stays-in-world");
        // Taken before the first frame, so that births in the warm-up count too: effects must not
        // draw from the game's own chance, or showing one would change what happens in the game.
        var chance = _host.Chance.State;
        // As long as the longest life, so births and ends balance before the measuring begins.
        _host.Run(1);
        Assert.Equal(0, Allocations.Of(() => _host.Run(1)));
        Assert.Equal(chance, _host.Chance.State);
    }

    /// <summary>
    /// These texts go to the parser as they are, without the heading that Show adds, so that a
    /// setting above the first heading can be tested too.
    /// </summary>
    [Theory]
    [InlineData("rate 3", "Bad.particles:1: 'rate' stands above")]
    [InlineData("[A]\nlife 1", "'A' has neither 'rate' nor 'burst'")]
    [InlineData("[A]\nrate 1\nlife 2 1", "Bad.particles:3: 'life' takes one number, or a smaller and a larger one")]
    [InlineData("[A]\nrate many", "Bad.particles:2: 'many' is no number")]
    [InlineData("[A]\nrate 1\nfrom hat", "Bad.particles:3: 'from' takes one of: point, sphere")]
    [InlineData("[A]\nrate 1\ncolour #FFFFFF", "Bad.particles:3: there is no setting 'colour'")]
    [InlineData("[A]\nrate 1\npicture", "Bad.particles:3: 'picture' names no picture")]
    [InlineData("[A]\nrate 1\nloop 0", "Bad.particles:3: 'loop' must be above 0")]
    public void A_broken_file_names_its_line_and_the_reason(string text, string reason) =>
        Assert.Contains(reason, Assert.Throws<FormatException>(() => ParticleRecipe.Parse("Bad.particles", text)).Message);

    /// <summary>
    /// Adds a new effect to the shared object at each call and puts the settings under one heading,
    /// which is why the tests look at Emitters[0]. The effect plays without a call to Play.
    /// </summary>
    private ParticleEffect Show(string settings)
    {
        var effect = _thing.Add<ParticleEffect>();
        effect.Recipe = ParticleRecipe.Parse("Sample", $"[Dots]\n{settings}");
        return effect;
    }
}
