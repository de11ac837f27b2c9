namespace Ostrel.Util.TestLab;

/// <summary>What a test run tells. Graphs have a figure for each second, and memory is in megabytes.</summary>
public sealed record TestMetrics
{
    /// <summary>True in the last report alone.</summary>
    public bool Completed { get; init; }

    public required string PackageName { get; init; }

    public required string GameVersion { get; init; }

    public required string DeviceModel { get; init; }

    public required string DeviceName { get; init; }

    public required string OperatingSystem { get; init; }

    public required string SystemMemorySize { get; init; }

    public required string ProcessorType { get; init; }

    public double AvgFps { get; init; }

    /// <summary>Those that took longer than a fifteenth of a second.</summary>
    public int DroppedFrames { get; init; }

    public double DurationSeconds { get; init; }

    /// <summary>How long the game took to open.</summary>
    public double SinceStartup { get; init; }

    public required string AvgAllocated { get; init; }

    public required string GraphFps { get; init; }

    /// <summary>All that the program has in memory.</summary>
    public required string GraphAllocatedDevice { get; init; }

    /// <summary>Of it, the objects of engine and game.</summary>
    public required string GraphAllocatedEngine { get; init; }

    /// <summary>Of it, everything else.</summary>
    public required string GraphAllocatedNative { get; init; }
}
