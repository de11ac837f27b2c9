/*
 * Checks the game's sounds by mixing them into arrays instead of playing them. One test measures
 * the peak of each clip, others raise feedback moments in a started game and compare loudness or
 * count playing sources, and the last reads the sound recipes as text to check their notes.
 * Loudness and peaks depend on finishing the slow work before Mix is called.
 */
using Coilrun.Audio;
using Coilrun.Util;
using Engine;
using Engine.Content;
using Engine.Sound;
using Ostrel.Core;
using Ostrel.Core.Audio;
using Ostrel.Statics;

namespace Game.Tests;

public class SoundTests
{
    private const float Longest = 2; // seconds
    private const float C = 261.62557f; // hertz

    // C D E G A, in half steps.
    private static readonly float[] Key = [0, 2, 4, 7, 9];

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
            // Two channels for two seconds, which holds the longest clip allowed above from start
            // to end.
            var stereo = new float[SoundClip.Rate * 2 * (int)Longest];
            host.Sounds.Mix(stereo);
            heard[path] = stereo.Max(MathF.Abs);
        }

        Assert.NotEmpty(heard);
        Assert.All(heard, static one => Assert.True(one.Value is > 0.08f and < 0.7f, $"{one.Key} peaks at {one.Value}"));
    }

    /// <summary>A player hears how much a moment matters. Several rows may sound for one, and add up.</summary>
    [Fact]
    public void The_more_a_moment_matters_the_louder_it_is()
    {
        using var host = StartGame();
        // Ordered from the softest expected to the loudest; a new moment has to go in at its rank.
        ESensoryFeedbackMoment[] moments =
        [
            ESensoryFeedbackMoment.Base_Button_Click, ESensoryFeedbackMoment.Snake_Player_Get_Coin, ESensoryFeedbackMoment.Snake_Player_Get_Shield,
            ESensoryFeedbackMoment.Shop_Buy_Other, ESensoryFeedbackMoment.Snake_Player_Level_Up, ESensoryFeedbackMoment.Snake_Eat_Head,
            ESensoryFeedbackMoment.GlobalReward_Title_Show, ESensoryFeedbackMoment.Snake_Boss_Death,
        ];
        var heard = moments.Select(moment => (Moment: moment, Loudness: Hear(host, moment))).ToList();
        // The sort is stable, so equally loud neighbours pass and only a moment softer than an
        // earlier one fails.
        Assert.Equal(heard.OrderBy(static one => one.Loudness), heard);
    }

    [Fact]
    public void Among_bites_a_level_up_is_heard()
    {
        using var host = StartGame();
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Snake_Player_Get_Feed);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Snake_Player_Level_Up);
        // Both must still play: the second sound may neither replace the first nor be dropped for
        // it.
        Assert.Equal(2, host.FindAll<SoundSource>().Count(static source => source.IsPlaying));
    }

    /// <summary>Any two of these notes sound well together, and nobody knows which will.</summary>
    [Fact]
    public void All_notes_belong_together_also_where_a_moment_changes_their_pitch()
    {
        using var host = TestHost.Start().WithTables();
        // A sound that no row uses yields an empty group here, and is then checked at its own
        // pitch of 1 alone.
        var pitches = DataBase.GetValues<SensoryFeedbackData>(DataBase.TYPE_BY.ID).ToLookup(static row => row.SfxType.ToString(), static row => row.pitch);
        foreach (string file in new ContentFolder(ContentFolder.Find()).Files("Sounds", ".sound"))
        {
            string name = "";
            // What follows // is cut off, and a name in brackets holds for the lines below it
            // until the next one.
            foreach (string line in File.ReadLines(Path.Combine(ContentFolder.Find(), file)).Select(static line => line.Split("//")[0].Trim()))
            {
                if (line is ['[', .. var sound, ']']) name = sound;
                else if (line.Length > 0) Check(name, line);
            }
        }

        // A pitch shifts a note by its own half steps: 1.5 adds about 7.02. D at 2 becomes 9.02,
        // near enough to A at 9, and A becomes 16.02, which is E an octave up. E would become
        // 11.02, which is no tone of the key, and fail.
        void Check(string name, string line)
        {
            // What slides or knocks is written in hertz and has no note.
            foreach (float step in SoundRecipe.Read(line).Select(static note => StepsAboveC(note.Pitch)).Where(static step => IsNear(step, MathF.Round(step), 0.001f)))
                foreach (float pitch in pitches[name].Append(1))
                    Assert.True(Key.Any(tone => IsNear(step + StepsAboveC(pitch * C), tone, 0.1f)), $"{name} at pitch {pitch}: {line}");
        }
    }

    private static Host StartGame()
    {
        var host = TestHost.Start().WithTables();
        host.Sounds.HasListener = true;
        new SceneObject(nameof(App)).Add<App>();
        SensoryFeedbackManager.Instance.Init();
        AudioHelper.SetTestGroup(true);
        return host;
    }

    /// <summary>The power of its loudest moment: shorter ones sound softer than they are.</summary>
    private static float Hear(Host host, ESensoryFeedbackMoment moment)
    {
        // A window of 0.4 s, counted in samples of both channels, that moves on by 0.02 s.
        const int Moment = (int)(0.4 * SoundClip.Rate) * 2, Step = Moment / 20;
        // Silences what the last moment left, lets a second pass and throws away a short mix, so
        // that its remains don't count for this one.
        AudioManager.StopAudio_All();
        host.Run(1);
        host.Sounds.Mix(new float[Step]);
        SensoryFeedbackManager.DoFeedback(moment);
        host.SlowWork.Finish();
        float[] stereo = new float[SoundClip.Rate * 2 * (int)Longest];
        host.Sounds.Mix(stereo);
        // Adds up the squares in each window and keeps the largest sum. The windows are equally
        // long, so sums compare without dividing.
        return Enumerable.Range(0, (stereo.Length - Moment) / Step).Max(i => stereo.AsSpan(i * Step, Moment).ToArray().Sum(static value => value * value));
    }

    /// <summary>
    /// An octave doubles the frequency and has 12 half steps: 440 Hz gives 9, and anything below C
    /// is negative.
    /// </summary>
    private static float StepsAboveC(float pitch) => 12 * MathF.Log2(pitch / C);

    // Both within an octave, which is a circle.
    private static bool IsNear(float step, float tone, float tolerance) => MathF.Abs(MathF.IEEERemainder(step - tone, 12)) < tolerance;
}
