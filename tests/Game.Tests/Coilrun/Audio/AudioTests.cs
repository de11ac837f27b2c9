/*
 * Plays sound effects through the audio manager in a test host and checks their pitch, the limit
 * on sources, what the clip cache drops, and how a place in the world is heard. Each test gets a
 * host and an App of its own. Results are read from the SoundSource components or from samples
 * mixed into an array.
 */
using System.Numerics;
using Coilrun.Audio;
using Engine;
using Engine.Sound;
using Ostrel.Core;
using Ostrel.Core.Audio;

namespace Game.Tests.Coilrun.Audio;

public sealed class AudioTests : IDisposable
{
    private const int Sources = 64;

    private readonly Host _host = TestHost.Start();

    /// <summary>
    /// The field initializer runs before this body, so the host is up when App is added to it.
    /// </summary>
    public AudioTests() => new SceneObject(nameof(App)).Add<App>();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Bites_in_a_row_rise_by_quarter_tones_and_a_crowd_of_them_is_one()
    {
        AudioHelper.SetTestGroup(true);
        // Two bites without time between them count as one sound, so four rounds give four. The
        // short pauses let the pitch climb a step, and 0.6 seconds bring it back to the start:
        // steps 0, 1, 2, 0. Step 2 is 2^(2/24), about 1.06.
        foreach (double pause in new[] { 0.1, 0.1, 0.6, 0.1 })
        {
            Bite();
            Bite();
            _host.Run(pause);
        }

        float[] steps = [0, 1, 2, 0];
        Assert.Equal(steps.Select(static step => MathF.Pow(2, step / 24)), Played().Select(static source => source.Pitch));

        static void Bite() => AudioHelper.PlaySFX(AudioHelper.ESfxType.Feed, playType: AudioHelper.EPlayType.Block_With_Pitch);
    }

    [Fact]
    public void When_all_sources_sound_the_next_one_waits_for_a_free_one()
    {
        // Sources that wait out a delay count as playing. Number 7 alone starts at once, so after
        // two seconds it is the one that is free again.
        for (int i = 0; i < Sources; i++) Assert.True(AudioManager.PlaySFX("AudioClip/Click", delay: i == 7 ? 0 : 5).IsPlaying);
        Assert.False(AudioManager.PlaySFX("AudioClip/Click").IsPlaying);
        _host.Run(2);
        Assert.Equal("SFX_07", AudioManager.PlaySFX("AudioClip/Click").Source?.Name);
    }

    [Fact]
    public void A_full_cache_lets_go_of_what_is_played_least()
    {
        var cache = new CacheAudio(_host, 64, 32);
        var paths = _host.Content.PathsOf(typeof(SoundClip)).Take(Sources).ToList();
        var source = new SceneObject("Source").Add<SoundSource>();
        // Clip 5 is asked for here and once more in the loop. It takes one place all the same,
        // hence 63, and having been used more often it survives when the 64th clip cuts the cache
        // down to 32.
        cache.GetClipInfo(paths[5])!.Chain(source);
        foreach (string path in paths.SkipLast(1)) cache.Cache(path);
        Assert.Equal(63, cache.Count);
        cache.Cache(paths[^1]);
        Assert.Equal((32, 1u), (cache.Count, cache.GetClipInfo(paths[5])!.Priority));
    }

    [Fact]
    public void A_sound_that_has_a_place_comes_from_its_side_and_fades_with_the_distance()
    {
        _host.Sounds.HasListener = true;
        AudioManager.SetListener_Position(new Vector3(100, 0, 0));
        // The listener stands at 100, so this is 4 to the right and the next place 40 to the left.
        // Ten times the distance should make it 5 to 15 times quieter.
        var near = Hear(new Vector3(104, 0, 0));
        Assert.True(near.Right > 10 * near.Left);
        var far = Hear(new Vector3(60, 0, 0));
        Assert.True(far.Left > 10 * far.Right);
        Assert.InRange(near.Right / far.Left, 5, 15);
        Assert.Equal(0, AudioManager.PlaySFX("AudioClip/Click").Source!.Space.Blend);
    }

    private (float Left, float Right) Hear(Vector3 place)
    {
        AudioManager.StopAudio_All();
        // What still sounds from an earlier call is mixed away here, so that it doesn't get into
        // the measurement.
        _host.Sounds.Mix(new float[4000]);
        AudioManager.PlaySFX(
            "AudioClip/Click", option3D: PlayOption3D.GenerateDefaultOption() with { WorldPosition = place, SpatialBlend = 1 });
        // Work that was put off has to be done before the mix, or the click might be missing from
        // it.
        _host.SlowWork.Finish();
        float[] stereo = new float[4000];
        _host.Sounds.Mix(stereo);
        // Samples alternate, left on even places and right on odd ones; the loudest of each side
        // is returned.
        return (stereo.Where(static (_, i) => i % 2 == 0).Max(MathF.Abs), stereo.Where(static (_, i) => i % 2 == 1).Max(MathF.Abs));
    }

    private IEnumerable<SoundSource> Played() =>
        _host.FindAll<SoundSource>().Where(static source => source.Clip is not null).OrderBy(static source => source.Name);
}
