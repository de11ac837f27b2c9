using System.Diagnostics;

namespace Engine;

/// <summary>The machine's own clock, or one that started at another moment and runs as fast.</summary>
public sealed class RealDeviceClock(DateTime? localStart = null) : IDeviceClock
{
    private readonly long _start = Stopwatch.GetTimestamp();
    private readonly DateTime? _utcStart = localStart is { } start ? ToUtc(start) : null;

#pragma warning disable RS0030 // This is the clock that everything else asks.
    public DateTime UtcNow => _utcStart?.AddSeconds(SecondsSinceStart) ?? DateTime.UtcNow;
#pragma warning restore RS0030

    public TimeZoneInfo TimeZone => TimeZoneInfo.Local;

    public double SecondsSinceStart => Stopwatch.GetElapsedTime(_start).TotalSeconds;

    public void Advance(double seconds)
    {
    }

    private static DateTime ToUtc(DateTime local)
    {
        var zone = TimeZoneInfo.Local;
        var unspecified = DateTime.SpecifyKind(local, DateTimeKind.Unspecified);
        // An hour that a daylight-saving change skips has no UTC time: take the one after it.
        if (zone.IsInvalidTime(unspecified)) unspecified = unspecified.AddHours(1);
        return TimeZoneInfo.ConvertTimeToUtc(unspecified, zone);
    }
}
