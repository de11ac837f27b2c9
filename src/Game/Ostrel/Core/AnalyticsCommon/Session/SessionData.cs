using System.Text.Json.Serialization;
using Engine;

namespace Ostrel.Analytics.Session;

/// <summary>How long and how often was played. Days and moments are in UTC.</summary>
internal record struct SessionData
{
    public SessionData()
    {
    }

    public DateTime SessionStartTime { get; set; } = Host.Current.Clock.UtcNow;

    /// <summary>In the current session.</summary>
    public TimeSpan ElapsedTime { get; set; }

    /// <summary>Since the first start of the day.</summary>
    public int SessionCount { get; set => field = Math.Clamp(value, 0, int.MaxValue - 1); }

#pragma warning disable RS0030 // No two installations may share it, so it can't come from a seed.
    public Guid SessionId { get; set; } = Guid.NewGuid();
#pragma warning restore RS0030

    public TimeSpan TodayPlayTime { get; set; }

    public TimeSpan TotalPlayTime { get; set; }

    [JsonConverter(typeof(DurationOrNone))]
    public TimeSpan UserTotalPlayTime { get; set; }

    /// <summary>The day of <see cref="TodayPlayTime"/>.</summary>
    public DateOnly CurrentDate { get; set; } = DateOnly.FromDateTime(Host.Current.Clock.UtcNow);

    public DateTime LastSessionEndTime { get; set; } = Host.Current.Clock.UtcNow;
}
