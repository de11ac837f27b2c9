using System.Collections;
using System.Numerics;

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
    private Routine? _following;
    private (float Volume, float Balance, float Pitch) _heard = (1, 0, 1);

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

    /// <summary>How it depends on its place. Counts from the next play on; the usual one is heard everywhere alike.</summary>
    public SoundSpace Space { get; set; }

    public bool IsPlaying => Host.Clock.UnscaledTime < _endsAt;

    /// <param name="delay">Seconds until it begins.</param>
    public void Play(double delay = 0)
    {
        Stop();
        if (Clip is not { } clip) return;
        _endsAt = IsLooping ? double.MaxValue : Host.Clock.UnscaledTime + delay + (clip.Length / Pitch);
        _voice = new Voice(clip) { IsLooping = IsLooping, Delay = (int)(delay * SoundClip.Rate) };
        _heard = (1, 0, 1);
        if (Space.Blend > 0) _following = StartRoutine(Co_Follow());
        Refresh();
        if (!Host.Sounds.HasListener) return;
        clip.Prepare(Host.SlowWork);
        Host.Sounds.Add(_voice);
    }

    public void Stop()
    {
        _endsAt = 0;
        _following?.Stop();
        _following = null;
        if (_voice is not null) _voice.IsStopped = true;
        _voice = null;
    }

    protected override void OnDisabled() => Stop();

    private IEnumerator Co_Follow()
    {
        float last = PlaceForEars().Length();
        while (IsPlaying)
        {
            var place = PlaceForEars();
            float distance = place.Length(), seconds = Host.Clock.UnscaledDeltaTime;
            float speed = seconds > 0 ? (last - distance) / seconds : 0;
            _heard = (Space.VolumeAt(distance), Space.BalanceAt(place), Space.PitchAt(speed));
            Refresh();
            last = distance;
            yield return null;
        }
    }

    private Vector3 PlaceForEars() =>
        Host.Sounds.Ears is { } ears && !ears.IsGone() ? ears.InverseTransformPoint(Transform.Position) : Transform.Position;

    private void Refresh()
    {
        if (_voice is null) return;
        _voice.Volume = _isMuted ? 0 : _volume * (Group?.Volume ?? 1) * _heard.Volume;
        _voice.Balance = _heard.Balance;
        _voice.Pitch = _pitch * _heard.Pitch;
    }
}
