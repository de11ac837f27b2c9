namespace Engine.Sound;

/// <summary>Adds up all that sounds. A machine without speakers never asks for it, and the game goes on as if it had.</summary>
public sealed class SoundMixer
{
    // Many bites at once get no louder than this.
    private const float Headroom = 0.8f;

    private readonly Lock _gate = new();
    private readonly List<Voice> _voices = [];

    /// <summary>Set once a device listens; without one nothing has to be kept for it.</summary>
    public bool HasListener { get; set; }

    /// <summary>Fills a stretch of both channels, left and right in turn. The sound device calls it from its own thread.</summary>
    public void Mix(Span<float> stereo)
    {
        stereo.Clear();
        lock (_gate)
        {
            foreach (var voice in _voices) voice.AddTo(stereo);
            _voices.RemoveAll(static voice => voice.IsOver);
        }

        foreach (ref float value in stereo) value = Soften(value * Headroom);
    }

    internal void Add(Voice voice)
    {
        if (!HasListener) return;
        lock (_gate) _voices.Add(voice);
    }

    // Bends the loudest peaks over instead of cutting them.
    private static float Soften(float value) => value is > -0.6f and < 0.6f ? value : MathF.Tanh(value);
}
