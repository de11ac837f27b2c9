using Engine;

namespace Coilrun.Optimize;

/// <summary>How fine a class of computers draws pictures, and what it takes to belong to it.</summary>
public sealed class QualitySetting : Component
{
    public string Level { get; init; } = "";

    /// <summary>How often the detail is halved.</summary>
    public int MipmapLimit { get; init; }

    /// <summary>In megahertz.</summary>
    public int MinProcessorFrequency { get; init; }

    /// <summary>In megabytes.</summary>
    public int MinMemory { get; init; }

    /// <summary>In megabytes.</summary>
    public int MinGraphicMemory { get; init; }

    /// <summary>Whether a computer has all of it. What it can't tell counts as enough.</summary>
    public bool Check(int processorFrequency, int memorySize, int graphicMemorySize) =>
        IsEnough(processorFrequency, MinProcessorFrequency)
        && IsEnough(memorySize, MinMemory)
        && IsEnough(graphicMemorySize, MinGraphicMemory);

    private static bool IsEnough(int value, int least) => value <= 0 || value >= least;
}
