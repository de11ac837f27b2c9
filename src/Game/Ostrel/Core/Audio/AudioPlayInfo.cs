/*
 * Ties a source to the clip it was given and to a finishing time; volume and stop reach the source
 * only while both still hold.
 */
using Engine;
using Engine.Sound;

namespace Ostrel.Core.Audio;

/// <summary>One play of a sound. Empty when nothing was played.</summary>
public readonly struct AudioPlayInfo
{
    private readonly SoundClip? _clip;
    private readonly double _finishAt;

    internal AudioPlayInfo(SoundSource? source, float delay)
    {
        Source = source;
        _clip = source?.Clip;
        if (source is null || _clip is null) return;
        // A 3 second clip begun at clock time 10 with a delay of 0.5 ends at 13.5; a looping one
        // has no end.
        _finishAt = source.IsLooping ? double.MaxValue : source.Host.Clock.Time + _clip.Length + delay;
    }

    public SoundSource? Source { get; }

    /// <summary>False as soon as the source plays something else.</summary>
    public bool IsPlaying =>
        _clip is not null && !Source.IsGone() && Source.Clip == _clip && Source.IsPlaying && Source.Host.Clock.Time <= _finishAt;

    public float Volume
    {
        get => IsPlaying ? Source!.Volume : 0;
        set
        {
            if (IsPlaying) Source!.Volume = value;
        }
    }

    public void Stop()
    {
        if (!IsPlaying) return;
        Source!.Stop();
        // Without its clip the source no longer matches, so copies of this play count as ended
        // too.
        Source.Clip = null;
    }
}
