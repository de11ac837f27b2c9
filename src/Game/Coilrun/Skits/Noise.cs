/*
 * Plays its sound when the shown time passes a second of At, through a source made at the first
 * play.
 */
using Engine;
using Engine.Sound;

namespace Coilrun.Skits;

/// <summary>A sound of a skit.</summary>
public sealed class Noise : Component, IActor
{
    private SoundSource? _source;

    public SoundClip Sound { get; init; } = null!;

    /// <summary>The seconds at which it is heard.</summary>
    public IReadOnlyList<float> At { get; init; } = [];

    public float Volume { get; init; } = 1;

    public float Pitch { get; init; } = 1;

    public void Act(float before, float now)
    {
        // A skit begins with before at -1, so one that starts at 3 leaves sounds up to 3 unheard.
        foreach (float second in At)
            if (second > before && second <= now && before >= 0) Play();
    }

    private void Play()
    {
        _source ??= SceneObject.Add<SoundSource>();
        (_source.Clip, _source.Volume, _source.Pitch) = (Sound, Volume, Pitch);
        _source.Play();
    }
}
