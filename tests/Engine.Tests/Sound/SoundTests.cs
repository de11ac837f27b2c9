/*
 * Checks how sound text becomes clips and what the mixer gives out for them, by measuring the
 * mixed values. Play puts a clip on a new source, Hear mixes the next stretch of time into an
 * array in which left and right values take turns, and LastHeard and BiggestJump measure the
 * result. Mixing moves playback on, so the order of these calls counts.
 */
using Engine.Sound;
using Engine.Tests.Content;

namespace Engine.Tests.Sound;

public sealed class SoundTests : IDisposable
{
    private const int Second = SoundClip.Rate * 2; // values of both channels

    /// <summary>
    /// The raw string keeps \t as two characters, which Replace turns into real tabs, so Hum also
    /// tests tabs between words.
    /// </summary>
    private readonly SampleContent _content = new SampleContent().Write("Sounds/Toys.sound", """
        [Bell]
        glass C5 long 0.5
        [Broken]
        glass H5
        trumpet C5
        glass C5 long soon
        [Hum]
        soft\t200 long\t0.25
        [Bell]
        soft 200 long 0.1
        """.Replace("\\t", "\t"));

    public void Dispose() => _content.Dispose();

    [Fact]
    public void A_wrong_line_is_named_and_the_other_sounds_play()
    {
        Assert.Equal(0.5, Clip("Bell").Length, 0.1);
        Assert.Null(_content.Store.Get<SoundClip>("Toys/Broken"));
        Assert.Equal(["Toys.sound:4", "Toys.sound:5", "Toys.sound:6", "Toys.sound:9"], _content.Lines.Select(line => line[line.IndexOf("Toys")..].Split(": ")[0]));
    }

    [Fact]
    public void A_crowd_of_sounds_is_loud_but_neither_cut_nor_crackling()
    {
        for (int i = 0; i < 64; i++) Play("Bell");
        float[] heard = Hear(0.6);
        Assert.InRange(heard.Max(MathF.Abs), 0.8f, 1);
        // A bell moves in small steps; a jump is a crackle.
        Assert.InRange(BiggestJump(heard), 0, 0.4f);
    }

    [Fact]
    public void Pitch_delay_and_loops_decide_when_a_sound_is_heard()
    {
        Play("Hum");
        // LastHeard mixes a whole second, longer than a hum of 0.25 even with a delay of 0.5, so
        // one sound is over before the next is measured. The looping one doesn't end and has to
        // come last.
        double usual = LastHeard();
        Play("Hum", pitch: 4);
        Assert.Equal(usual / 4, LastHeard(), 0.02);
        Play("Hum", delay: 0.5);
        Assert.Equal(usual + 0.5, LastHeard(), 0.02);
        Play("Hum", isLooping: true);
        Assert.True(LastHeard() > 0.9);
    }

    [Fact]
    public void A_sound_that_is_stopped_fades_without_a_click()
    {
        var hum = Play("Hum", isLooping: true);
        float last = Hear(0.101)[^1];
        hum.Stop();
        float[] heard = Hear(0.1);
        Assert.InRange(MathF.Abs(heard[0] - last), 0, 0.03f);
        Assert.InRange(BiggestJump(heard), 0, 0.03f);
        Assert.Equal(0, heard[^1]);
    }

    [Fact]
    public void Muted_sounds_and_silent_groups_play_unheard()
    {
        var muted = Play("Hum");
        muted.IsMuted = true;
        Play("Hum", group: new SoundGroup { Volume = 0 });
        Assert.True(muted.IsPlaying);
        Assert.Equal(0, Hear(0.3).Max(MathF.Abs), 0.001f);
    }

    private SoundClip Clip(string name) => _content.Store.Get<SoundClip>("Toys/" + name)!;

    private SoundSource Play(string name, float pitch = 1, double delay = 0, bool isLooping = false, SoundGroup? group = null)
    {
        _content.Host.Sounds.HasListener = true;
        var source = new SceneObject("Source").Add<SoundSource>();
        (source.Clip, source.Pitch, source.IsLooping, source.Group) = (Clip(name), pitch, isLooping, group);
        source.Play(delay);
        return source;
    }

    private float[] Hear(double seconds)
    {
        _content.Host.SlowWork.Finish();
        // Rounded down to an even number, so that each left value has its right one.
        var stereo = new float[(int)(seconds * Second) / 2 * 2];
        // In pieces, as a device asks for it.
        for (int i = 0; i < stereo.Length; i += 1024) _content.Host.Sounds.Mix(stereo.AsSpan(i, Math.Min(1024, stereo.Length - i)));
        return stereo;
    }

    /// <summary>The second in which something was heard last.</summary>
    private double LastHeard() => (double)Array.FindLastIndex(Hear(1), static value => MathF.Abs(value) > 0.001f) / Second;

    /// <summary>
    /// Compares left values only, stereo[2] with stereo[0] and so on, since neighbours in the array
    /// belong to different channels.
    /// </summary>
    private static float BiggestJump(float[] stereo) => Enumerable.Range(1, (stereo.Length / 2) - 1).Max(i => MathF.Abs(stereo[2 * i] - stereo[(2 * i) - 2]));
}
