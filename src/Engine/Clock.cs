namespace Engine;

/// <summary>
/// The times that the game reads. They stand still within a frame, except <see cref="RealTime"/> and the dates.
/// </summary>
public sealed class Clock(IDeviceClock device)
{
    public const double MinTimeScale = 0;

    public const double MaxTimeScale = 10;

    private double _timeScale = 1;

    public IDeviceClock Device { get; } = device;

    /// <summary>Seconds of play, stretched by the time scale.</summary>
    public double Time { get; private set; }

    public double UnscaledTime { get; private set; }

    /// <summary>Length of this frame in seconds, stretched by the time scale.</summary>
    public float DeltaTime { get; private set; }

    public float UnscaledDeltaTime { get; private set; }

    /// <summary>Number of the frame that runs or ran last; the first one is 1.</summary>
    public long Frame { get; private set; }

    public double TimeScale
    {
        get => _timeScale;
        set => _timeScale = Math.Clamp(value, MinTimeScale, MaxTimeScale);
    }

    /// <summary>Seconds since the program started, read at this very moment.</summary>
    public double RealTime => Device.SecondsSinceStart;

    public DateTime UtcNow => Device.UtcNow;

    public DateTime LocalNow => TimeZoneInfo.ConvertTimeFromUtc(Device.UtcNow, Device.TimeZone);

    internal void Advance(double seconds)
    {
        Device.Advance(seconds);
        double scaled = seconds * _timeScale;
        Time += scaled;
        UnscaledTime += seconds;
        DeltaTime = (float)scaled;
        UnscaledDeltaTime = (float)seconds;
        Frame++;
    }
}
