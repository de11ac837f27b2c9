namespace Engine;

/// <summary>A device clock without a device: it moves on by exactly the stepped seconds, so that a run repeats exactly.</summary>
public sealed class SteppedDeviceClock(DateTime utcStart, TimeZoneInfo? timeZone = null) : IDeviceClock
{
    public DateTime UtcStart { get; set; } = DateTime.SpecifyKind(utcStart, DateTimeKind.Utc);

    public DateTime UtcNow => UtcStart.AddTicks((long)Math.Round(SecondsSinceStart * TimeSpan.TicksPerSecond));

    public TimeZoneInfo TimeZone { get; set; } = timeZone ?? TimeZoneInfo.Utc;

    public double SecondsSinceStart { get; private set; }

    public void Advance(double seconds) => SecondsSinceStart += seconds;
}
