using System.Globalization;

namespace Coilrun.AdBreak;

public static class AdBreakRules
{
    private const float LeastLevels = 5;

    /// <summary>When the alarm has to begin, so that the match pauses at the seconds given.</summary>
    /// <param name="intervals">Whole seconds with commas between them. One that can't be read, or a 0, leaves none at all.</param>
    /// <param name="lead">Seconds that the alarm takes.</param>
    public static float[] ParseIntervals(string? intervals, float lead)
    {
        if (string.IsNullOrEmpty(intervals)) return [];
        string[] parts = intervals.Split(',');
        float[] times = new float[parts.Length];
        for (int i = 0; i < parts.Length; i++)
        {
            if (!int.TryParse(parts[i], NumberStyles.Integer, CultureInfo.InvariantCulture, out int second) || second == 0) return [];
            times[i] = Math.Max(second - lead, 0);
        }

        return times;
    }

    /// <summary>The levels that a video gives: a share of those that the player has.</summary>
    /// <param name="level">The player's.</param>
    /// <param name="share">0.1 is a tenth.</param>
    /// <param name="most">Doesn't hold for the few that everybody gets.</param>
    public static int GetAddedLevels(int level, float share, int most)
    {
        float levels = share * level;
        return (int)(levels < LeastLevels ? LeastLevels : Math.Min(levels, most));
    }
}
