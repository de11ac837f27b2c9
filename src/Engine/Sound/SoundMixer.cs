namespace Engine.Sound;

/// <summary>Adds up all that sounds. A machine without speakers never asks for it, and the game goes on as if it had.</summary>
public sealed class SoundMixer
{
    private const float Headroom = 0.8f;

    // Many bites at once get no louder than this.
    private const float Loudest = 0.9f;

    // What is left of a peak one value later: about a third after a fifth of a second.
    private const float Recovery = 0.99994f;

    private readonly Lock _gate = new();
    private readonly List<Voice> _voices = [];
    private float _peak;
    private volatile SoundMixer? _cover;
    private bool _isUnder;

    /// <summary>Set once a device listens; without one nothing has to be kept for it.</summary>
    public bool HasListener { get; set; }

    /// <summary>Where in the world the player listens; without it that is its middle.</summary>
    public Transform? Ears { get; set; }

    /// <summary>
    /// Fills a stretch of both channels, left and right in turn. The sound device calls it from its own thread.
    /// </summary>
    public void Mix(Span<float> stereo)
    {
        var cover = _cover;
        if (cover is null == _isUnder)
        {
            // The last stretch before it stands still, or the first one after: cut off, it would click.
            MixOwn(stereo);
            Fade(stereo, isOut: cover is not null);
            _isUnder = cover is not null;
        }
        else if (cover is null)
        {
            MixOwn(stereo);
        }
        else
        {
            cover.Mix(stereo);
        }
    }

    /// <summary>From now on only the other one is heard. What sounds here stands still.</summary>
    internal void GoUnder(SoundMixer cover)
    {
        cover.HasListener = HasListener;
        _cover = cover;
    }

    /// <summary>Everything goes on where it stood still.</summary>
    internal void ComeUp() => _cover = null;

    internal void Add(Voice voice)
    {
        lock (_gate) _voices.Add(voice);
    }

    private static void Fade(Span<float> stereo, bool isOut)
    {
        for (int i = 0; i < stereo.Length; i++)
        {
            float share = (float)i / stereo.Length;
            stereo[i] *= isOut ? 1 - share : share;
        }
    }

    private void MixOwn(Span<float> stereo)
    {
        stereo.Clear();
        lock (_gate)
        {
            foreach (var voice in _voices) voice.AddTo(stereo);
            _voices.RemoveAll(static voice => voice.IsOver);
        }

        Limit(stereo);
    }

    // Turns everything down while too much sounds at once, and slowly up again: cutting only the peaks would rasp.
    private void Limit(Span<float> stereo)
    {
        foreach (ref float value in stereo)
        {
            value *= Headroom;
            _peak = MathF.Max(MathF.Abs(value), _peak * Recovery);
            if (_peak > Loudest) value *= Loudest / _peak;
        }
    }
}
