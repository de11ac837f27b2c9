using System.Numerics;
using Engine;
using Engine.Motion;

namespace Coilrun.Field;

/// <summary>When and how strong rivals come back.</summary>
public static class RespawnRules
{
    // So many seconds before its end a match on a growing map counts as begun: until then it is open how far the map grows.
    private const float DynamicTime = 80;

    /// <summary>How far a match has come, 0 to 1.</summary>
    public static float Progress(bool isDynamic, float playTime, float leftTime)
    {
        if (!isDynamic) return (playTime - leftTime) / playTime;
        return leftTime > DynamicTime ? 0 : (playTime - DynamicTime - leftTime) / (playTime - DynamicTime);
    }

    /// <summary>Seconds until the next one.</summary>
    public static float Delay(Vector2 range, Curve curve, float progress) =>
        float.Lerp(range.X, range.Y, Math.Clamp(curve.Evaluate(progress), 0, 1));

    public static int Level(int playerLevel, float ratioMin, float ratioMax, Chance chance) =>
        Math.Max(1, (int)chance.Range(ratioMin * playerLevel, ratioMax * playerLevel));
}
