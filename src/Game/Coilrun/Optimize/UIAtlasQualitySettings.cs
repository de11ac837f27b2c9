using Engine;

namespace Coilrun.Optimize;

/// <summary>The classes of computers, best first.</summary>
public sealed class UIAtlasQualitySettings : Component
{
    public IReadOnlyList<QualitySetting> QualityLevels { get; init; } = [];

    /// <summary>The best class to which a computer belongs, or the last one.</summary>
    public QualitySetting? GetBestMatching(int processorFrequency, int memory, int graphicMemory) =>
        QualityLevels.FirstOrDefault(level => level.Check(processorFrequency, memory, graphicMemory)) ?? QualityLevels.LastOrDefault();
}
