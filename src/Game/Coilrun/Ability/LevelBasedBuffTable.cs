using Engine;

namespace Coilrun.Ability;

/// <summary>How strong a speed item is at a snake's level, and how much longer items last at an upgrade level.</summary>
public sealed class LevelBasedBuffTable
{
    private const float BUFF_START = 2;
    private const float BUFF_END = 0.8f;
    private const int LastBuffLevel = 4800;

    // Seconds for each level of the first band; every further band gives half of the one before, down to the end.
    private const float TIME_START = 0.1f;
    private const float TIME_END = 0.01f;
    private const int BandWidth = 100;
    private const int BandCount = 100;

    private readonly Dictionary<int, float> _speedBuffCacheTable = [];

    public enum EType
    {
        None = 0,
        SpeedBuff = 1,
        SpeedExtraDuration = 2,
        ShieldExtraDuration = 3,
        MagnetExtraDuration = 4,
    }

    public static LevelBasedBuffTable Instance => Host.Current.Get<LevelBasedBuffTable>();

    public float GetValue(EType type, int level) => type switch
    {
        EType.SpeedBuff => SpeedBuff(level),
        EType.SpeedExtraDuration or EType.ShieldExtraDuration or EType.MagnetExtraDuration => ExtraDuration(level),
        _ => 1,
    };

    /// <summary>The seconds that all levels up to this one give together.</summary>
    public static float ExtraDuration(int level)
    {
        if (level <= 0) return 0;
        int counted = Math.Min(level, BandWidth * BandCount);
        double seconds = 0;
        double rate = TIME_START;
        for (int left = counted; left > 0; left -= BandWidth)
        {
            seconds += Math.Min(left, BandWidth) * rate;
            rate = Math.Max(TIME_END, rate / 2);
        }

        // Beyond the last band every level gives what they gave on average.
        return (float)(seconds / counted * level);
    }

    private float SpeedBuff(int level)
    {
        if (_speedBuffCacheTable.TryGetValue(level, out float buff)) return buff;
        double fall = (BUFF_START - BUFF_END) * Math.Log10(1 + 9.0 * level / LastBuffLevel);
        return _speedBuffCacheTable[level] = (float)Math.Max(BUFF_END, BUFF_START - fall);
    }
}
