namespace Engine.Sound;

/// <summary>Plays one sound at a time.</summary>
public sealed class SoundSource : Component
{
    public const float HighestPitch = 4;

    private Voice? _voice;
    private float _volume = 1;
    private float _pitch = 1;
    private bool _isMuted;
    private double _endsAt;

    /// <summary>What it plays; changing it doesn't change what sounds already.</summary>
    public SoundClip? Clip { get; set; }

    public float Volume
    {
        get => _volume;
        set
        {
            _volume = value;
            Refresh();
        }
    }

    /// <summary>How much faster and higher it plays, up to four times.</summary>
    public float Pitch
    {
        get => _pitch;
        set
        {
            _pitch = Math.Clamp(value, 0.01f, HighestPitch);
            Refresh();
        }
    }

    public bool IsLooping { get; set; }

    /// <summary>Plays without being heard.</summary>
    public bool IsMuted
    {
        get => _isMuted;
        set
        {
            _isMuted = value;
            Refresh();
        }
    }

    /// <summary>Goes over the volume of all its sources; none leaves it.</summary>
    public SoundGroup? Group { get; set; }

    public bool IsPlaying => Host.Clock.UnscaledTime < _endsAt;

    /// <param name="delay">Seconds until it begins.</param>
    public void Play(double delay = 0)
    {
        Stop();
        if (Clip is not { } clip || clip.Samples.Length == 0) return;
        _endsAt = IsLooping ? double.MaxValue : Host.Clock.UnscaledTime + delay + (clip.Length / Pitch);
        _voice = new Voice(clip.Samples) { IsLooping = IsLooping, Delay = (int)(delay * SoundClip.Rate) };
        Refresh();
        Host.Sounds.Add(_voice);
    }

    public void Stop()
    {
        _endsAt = 0;
        if (_voice is not null) _voice.IsStopped = true;
        _voice = null;
    }

    protected override void OnDisabled() => Stop();

    private void Refresh()
    {
        if (_voice is null) return;
        _voice.Volume = _isMuted ? 0 : _volume * (Group?.Volume ?? 1);
        _voice.Pitch = _pitch;
    }
}
