namespace Engine.Sound;

/// <summary>A finished sound: one channel of samples, ready to be played.</summary>
public sealed class SoundClip(string name, float[] samples)
{
    /// <summary>Samples a second.</summary>
    public const int Rate = 44100;

    public string Name => name;

    /// <summary>In seconds, at its own pitch.</summary>
    public float Length => (float)samples.Length / Rate;

    internal float[] Samples => samples;
}
