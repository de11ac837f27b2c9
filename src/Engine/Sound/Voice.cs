namespace Engine.Sound;

/// <summary>One sound on its way to the speakers. Written by the game, read by the thread of the sound device.</summary>
internal sealed class Voice(SoundClip clip)
{
    // Samples in which it follows a change of volume: a jump would be a click.
    private const float Glide = 200;

    private double _at;
    private float _loudness = -1;

    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    /// <summary>From -1, only on the left, to 1, only on the right.</summary>
    public float Balance { get; set; }

    public bool IsLooping { get; init; }

    /// <summary>Samples of silence before it begins.</summary>
    public int Delay { get; set; }

    public bool IsOver { get; private set; }

    /// <summary>Set by the game: fades out at once, then it is over.</summary>
    public bool IsStopped { get; set; }

    /// <summary>Adds itself to both channels. The first time its sound is heard it may begin a moment late.</summary>
    public void AddTo(Span<float> stereo)
    {
        if (clip.Samples is not { } samples)
        {
            IsOver = IsStopped;
            return;
        }

        float target = IsStopped ? 0 : Volume;
        float left = MathF.Min(1, 1 - Balance), right = MathF.Min(1, 1 + Balance);
        if (_loudness < 0) _loudness = target;
        for (int i = 0; i + 1 < stereo.Length && !IsOver; i += 2)
        {
            if (Delay > 0)
            {
                Delay--;
                IsOver = IsStopped;
                continue;
            }

            _loudness += Math.Clamp(target - _loudness, -1 / Glide, 1 / Glide);
            int at = (int)_at, next = at + 1 < samples.Length ? at + 1 : IsLooping ? 0 : at;
            float value = float.Lerp(samples[at], samples[next], (float)(_at - at)) * _loudness;
            stereo[i] += value * left;
            stereo[i + 1] += value * right;
            _at += Pitch;
            IsOver = (IsStopped && _loudness == 0) || (_at >= samples.Length && !IsLooping);
            if (_at >= samples.Length) _at %= samples.Length;
        }
    }
}
