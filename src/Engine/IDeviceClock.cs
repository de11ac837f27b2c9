namespace Engine;

/// <summary>The clock of the machine that the game runs on.</summary>
public interface IDeviceClock
{
    DateTime UtcNow { get; }

    TimeZoneInfo TimeZone { get; }

    /// <summary>Seconds since the program started; goes on within a frame.</summary>
    double SecondsSinceStart { get; }

    /// <summary>Tells the clock that a frame of this length begins. Real clocks run by themselves.</summary>
    void Advance(double seconds);
}
