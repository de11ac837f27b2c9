using Engine;

namespace Coilrun.Snake;

/// <summary>Which of many name plates can be read.</summary>
public static class NamePlateRules
{
    private const float Meaningless = 0.25f; // of the player's level

    /// <summary>True for each plate that lies over a more important one.</summary>
    /// <param name="plates">The most important ones first.</param>
    public static bool[] FindCovered(IReadOnlyList<Rect> plates)
    {
        var covered = new bool[plates.Count];
        for (int i = 0; i < plates.Count; i++)
            for (int over = 0; over < i && !covered[i]; over++)
                covered[i] = !covered[over] && plates[over].Overlaps(plates[i]);
        return covered;
    }

    /// <summary>Late in a match the names of the smallest only hide who matters.</summary>
    /// <param name="progress">The progress of the match, 0 to 1.</param>
    public static bool IsWorthReading(int level, int playerLevel, float progress) =>
        progress < 0.5f || level >= playerLevel * Meaningless;
}
