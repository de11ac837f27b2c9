/*
 * Turns a sound effect's type into a clip path and hands it to AudioManager, in one of two ways.
 * Normal sounds go straight through, while the Block types share a single short gate that drops
 * whatever comes too soon after the last one let in. For the test group, pitched sounds in quick
 * succession climb in quarter tones. The paths, the gate and the climb live in a State fetched
 * from the current Host.
 */
using System.Collections;
using Engine;
using Engine.Sound;
using Ostrel.Core;
using Ostrel.Core.Audio;
using Ostrel.Util;

namespace Coilrun.Audio;

/// <summary>Plays the game's sounds by name, and keeps a crowd of equal ones from becoming noise.</summary>
public static partial class AudioHelper
{
    private const string PATH_AUDIO_CLIP = "AudioClip/";
    private const float SFX_BLOCK_PERIOD = 0.05f; // seconds
    private const float PITCH_RESET_PERIOD = 0.5f; // seconds
    private const int PITCH_EFFECT_MAX = 47;
    private const float STEPS_PER_OCTAVE = 24; // quarter tones

    private static State Current => Host.Current.Get<State>();

    public static void InitSfxMixer() => AudioManager.SetSfxMixer(Current.Group);

    /// <summary>The test group hears other bites, which rise in pitch.</summary>
    public static void SetTestGroup(bool useTestGroup)
    {
        var state = Current;
        // Overwrites the cached path, so a switch of group also takes effect after these sounds
        // have been played.
        state.ResourcePath[ESfxType.Feed] = PATH_AUDIO_CLIP + (useTestGroup ? "Feed_2" : "Feed");
        state.ResourcePath[ESfxType.Body] = PATH_AUDIO_CLIP + (useTestGroup ? "Body_2" : "Body");
        state.UsePitchEffect = useTestGroup;
        state.PitchEffectCurr = 0;
    }

    /// <summary>
    /// Normal plays and then leaves at the next check; Unknown plays nothing.
    /// </summary>
    public static void PlaySFX(ESfxType sfxType, float pitch = 1, float volume = 1, EPlayType playType = EPlayType.Normal)
    {
        if (playType == EPlayType.Normal) Play(sfxType, pitch, volume);
        if (playType is not (EPlayType.Block or EPlayType.Block_With_Pitch) || Current.IsSfxBlock) return;
        // Asked for only once the gate is passed, so a dropped sound neither raises the pitch nor
        // prolongs the run.
        float rise = playType == EPlayType.Block_With_Pitch ? NextPitch() : 1;
        App.Coroutine(Co_Block(Current));
        Play(sfxType, pitch * rise, volume);
    }

    private static void Play(ESfxType sfxType, float pitch, float volume)
    {
        var paths = Current.ResourcePath;
        // A type without an entry gets its enum name as clip name, kept for the next time.
        if (!paths.TryGetValue(sfxType, out string? path)) paths[sfxType] = path = PATH_AUDIO_CLIP + sfxType;
        AudioManager.PlaySFX(path, volume, pitch);
    }

    /// <summary>
    /// Takes the state as an argument, so the flag is cleared on the object it was set on, even if
    /// Current has changed during the wait.
    /// </summary>
    private static IEnumerator Co_Block(State state)
    {
        state.IsSfxBlock = true;
        yield return CoroutineUtil.WaitForSeconds(SFX_BLOCK_PERIOD);
        state.IsSfxBlock = false;
    }

    private static float NextPitch()
    {
        var state = Current;
        if (!state.UsePitchEffect) return 1;
        double now = Host.Current.Clock.RealTime;
        // The gap counts from the latest pitched sound: 0.5 s still continues the run, anything
        // longer starts again at step 0.
        bool isRun = now - state.LatestPitchTime <= PITCH_RESET_PERIOD;
        state.PitchEffectCurr = isRun ? Math.Min(state.PitchEffectCurr + 1, PITCH_EFFECT_MAX) : 0;
        state.LatestPitchTime = now;
        // Step 0 gives 1, step 12 about 1.41, step 24 gives 2, and the cap of 47 about 3.89, just
        // under two octaves.
        return MathF.Pow(2, state.PitchEffectCurr / STEPS_PER_OCTAVE);
    }

    private sealed class State
    {
        public Dictionary<ESfxType, string> ResourcePath { get; } = [];

        public SoundGroup Group { get; } = new();

        public bool IsSfxBlock { get; set; }

        public bool UsePitchEffect { get; set; }

        public int PitchEffectCurr { get; set; }

        /// <summary>
        /// So far back that the first pitched sound can't count as part of a run.
        /// </summary>
        public double LatestPitchTime { get; set; } = double.MinValue;
    }
}
