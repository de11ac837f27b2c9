/*
 * Checks that a second host laid over the game by CoverWith silences the game's sounds without
 * losing their place, and leaves its preferences, models and letter textures as they were. Cover
 * fills the new host and returns it as the one in front. Hear finishes the slow work of the host
 * in front and then mixes through the game's Sounds, which carries the cover's sounds too.
 */
using Engine.Drawing;
using Engine.Sound;
using Engine.Tests.Content;
using Engine.UI;

namespace Engine.Tests.Scene;

/// <summary>What a full screen of another program must not do to the game below it.</summary>
public sealed class CoverTests : IDisposable
{
    private const int Stretch = 2048; // values, as a sound device asks for them

    private readonly SampleContent _content = new SampleContent()
        .Write("Sounds/Toys.sound", "[Hum]\nsoft 200 long 0.5\n[Buzz]\nhorn 90 long 0.5\n")
        .Write("Models/Toys.model", "[Ball]\nball #FF0000\n");

    private Host Game => _content.Host;

    public void Dispose() => _content.Dispose();

    [Fact]
    public void Only_the_cover_is_heard_and_the_games_music_goes_on_where_it_stopped()
    {
        Game.Sounds.HasListener = true;
        var music = Source("Toys/Hum");
        music.Play();
        float[] undisturbed = Hear(6);
        Hear(30);
        music.Play();
        // Played again, the hum must give the same values as the first time; the comparison at the
        // end rests on that.
        Assert.Equal(undisturbed[..Stretch], Hear(1));
        SoundSource? buzz = null;
        var cover = Cover(_ => buzz = Source("Toys/Buzz"));
        Hear(1);
        Assert.All(Hear(20), static value => Assert.Equal(0, value));
        buzz!.Play();
        Assert.Contains(Hear(1), static value => MathF.Abs(value) > 0.01f);
        cover.Quit();
        Game.Run(0.1);
        // Of the six undisturbed stretches the first was heard before the cover and the next two
        // are spent on fading, which leaves the last three to compare.
        Hear(1);
        // One stretch played while it faded out, one while it faded in.
        Assert.Equal(undisturbed[(3 * Stretch)..], Hear(3));
    }

    [Fact]
    public void A_cover_leaves_the_games_files_and_pictures_alone()
    {
        Game.Preferences.Set("Coins", 3);
        var mesh = Game.Models.Find("Toys/Ball")!;
        Game.Run(0.1);
        var cover = Cover(_ => new SceneObject("Label", place: new AreaTransform()).Add<Text>().Value = "7");
        Assert.False(cover.Preferences.Has("Coins"));
        cover.Preferences.Set("Coins", 0);
        var letters = cover.DrawList.Overlay.Runs.Select(static run => run.Glyphs).OfType<Texture>().ToList();
        // With no letter texture found, the check of all letters below would pass without looking
        // at anything.
        Assert.NotEmpty(letters);
        cover.Quit();
        Game.Run(0.1);
        Assert.False(mesh.IsReleased);
        Assert.All(letters, static texture => Assert.False(texture.IsReleased));
        Assert.Equal(3, Game.Preferences.GetInt("Coins"));
    }

    private Host Cover(Action<Host> fill)
    {
        Game.CoverWith(fill);
        return Game.Front;
    }

    private static SoundSource Source(string sound)
    {
        // Inside the fill of a cover the current host is the cover, so object and clip come from
        // there.
        var source = new SceneObject("Source").Add<SoundSource>();
        source.Clip = Host.Current.Content.Get<SoundClip>(sound);
        return source;
    }

    private float[] Hear(int stretches)
    {
        Game.Front.SlowWork.Finish();
        var heard = new float[stretches * Stretch];
        for (int i = 0; i < heard.Length; i += Stretch) Game.Sounds.Mix(heard.AsSpan(i, Stretch));
        return heard;
    }
}
