using Engine.Device;

namespace Engine;

/// <summary>What a host is told about the machine that it runs on.</summary>
public sealed record HostOptions
{
    /// <summary>The device clock; without one, time moves on by exactly the stepped seconds.</summary>
    public IDeviceClock? DeviceClock { get; init; }

    /// <summary>The computer that the game runs on; without one, the run opens nothing.</summary>
    public IMachine? Machine { get; init; }

    public int Seed { get; init; } = 1;

    /// <summary>Where the content lies; without a folder, the one beside the program or the nearest one above it.</summary>
    public string? ContentFolder { get; init; }

    /// <summary>Where the game keeps its files; without a folder, the run leaves nothing behind.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Whether frames are drawn. Without pictures thousands of matches can be played in a short time.</summary>
    public bool IsDrawn { get; init; } = true;

    /// <summary>
    /// Lets a failure in game code pass on to whoever steps the host, as tests want it. Otherwise it is logged and the game goes
    /// on.
    /// </summary>
    public bool FailuresStop { get; init; }
}
