namespace Engine.Sound;

/// <summary>One sound on its way to the speakers. Written by the game, read by the thread of the sound device.</summary>
internal sealed class Voice(float[] samples)
{
    private double _at;

    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    public bool IsLooping { get; init; }

    /// <summary>Samples of silence before it begins.</summary>
    public int Delay { get; set; }

    public bool IsOver { get; set; }

    /// <summary>Adds itself to both channels.</summary>
    public void AddTo(Span<float> stereo)
    {
        for (int i = 0; i + 1 < stereo.Length && !IsOver; i += 2)
        {
            if (Delay > 0)
            {
                Delay--;
                continue;
            }

            int at = (int)_at, next = at + 1 < samples.Length ? at + 1 : IsLooping ? 0 : at;
            float value = float.Lerp(samples[at], samples[next], (float)(_at - at)) * Volume;
            stereo[i] += value;
            stereo[i + 1] += value;
            _at += Pitch;
            if (_at < samples.Length) continue;
            _at %= samples.Length;
            IsOver = !IsLooping;
        }
    }
}
