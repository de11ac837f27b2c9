using Engine;
using Engine.Sound;

namespace Game.Tests;

public class SoundTests
{
    private const float Longest = 2; // seconds

    /// <summary>Nobody hears the sounds while they are tested, so they are measured as a player would hear them.</summary>
    [Fact]
    public void Every_sound_is_short_heard_and_not_too_loud()
    {
        using var host = TestHost.Start();
        host.Sounds.HasListener = true;
        var source = new SceneObject("Source").Add<SoundSource>();
        var heard = new Dictionary<string, float>();
        foreach (string path in host.Content.PathsOf(typeof(SoundClip)))
        {
            source.Clip = host.Content.Get<SoundClip>(path)!;
            Assert.InRange(source.Clip.Length, 0.02f, Longest);
            source.Play();
            host.SlowWork.Finish();
            var stereo = new float[SoundClip.Rate * 2 * (int)Longest];
            host.Sounds.Mix(stereo);
            heard[path] = stereo.Max(MathF.Abs);
        }

        Assert.NotEmpty(heard);
        Assert.All(heard, static one => Assert.True(one.Value is > 0.08f and < 0.7f, $"{one.Key} peaks at {one.Value}"));
    }
}
