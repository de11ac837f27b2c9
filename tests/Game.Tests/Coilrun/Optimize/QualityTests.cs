/*
 * Checks which of three levels UIAtlasQualitySettings picks for a computer's processor, memory and
 * graphics memory.
 */
using Coilrun.Optimize;

namespace Game.Tests.Coilrun.Optimize;

public class QualityTests
{
    [Theory]
    [InlineData(2500, 8000, 4000, "fine")]
    [InlineData(1800, 4000, 0, "middle")] // nobody can tell its graphics memory
    [InlineData(2000, 6000, 1999, "middle")]
    [InlineData(0, 0, 0, "fine")]
    [InlineData(800, 1000, 500, "coarse")]
    public void A_computer_draws_as_fine_as_its_weakest_part_allows(int processor, int memory, int graphics, string level)
    {
        var settings = new UIAtlasQualitySettings
        {
            QualityLevels =
            [
                new QualitySetting { Level = "fine", MinProcessorFrequency = 2000, MinMemory = 6000, MinGraphicMemory = 2000 },
                new QualitySetting { Level = "middle", MinProcessorFrequency = 1500, MinMemory = 3000, MinGraphicMemory = 1000 },
                new QualitySetting { Level = "coarse", MinProcessorFrequency = 1000, MinMemory = 2000 },
            ],
        };
        // The finest level whose minimums are all met wins: 1999 of graphics memory misses the
        // 2000 of fine and leaves middle. A value of 0 rules nothing out, so three zeros give
        // fine. The weakest computer misses even the minimums of coarse and still gets it.
        Assert.Equal(level, settings.GetBestMatching(processor, memory, graphics)?.Level);
    }
}
