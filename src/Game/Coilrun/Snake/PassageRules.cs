using System.Numerics;
using Engine;

namespace Coilrun.Snake;

/// <summary>Where a head is on its way through an obstacle. Progress goes from 0 to 1.</summary>
public static class PassageRules
{
    private const float GatheringShare = 0.3f; // of the time on a bridge
    private const float PoleMeetingShare = 0.2f; // of the time on a pole, at either end

    /// <summary>It gathers itself at the beginning, then it is over the bridge in one rush.</summary>
    public static Vector3 OnBridge(Vector3 enter, Vector3 exit, float progress)
    {
        const float Height = 0.06f; // of the length, like the boards
        float share = Math.Clamp((progress - GatheringShare) / (1 - GatheringShare), 0, 1);
        float height = 4 * share * (1 - share) * Height * Vector3.Distance(enter, exit);
        return Vector3.Lerp(enter, exit, share) + new Vector3(0, height, 0);
    }

    /// <summary>
    /// Around the pole and evenly up. It comes from any side and leaves to the right of the pole, where the way around leads ahead.
    /// </summary>
    public static Vector3 OnPole(Vector3 center, Vector3 enter, Vector3 exit, float radius, int rounds, float progress)
    {
        float t = Math.Clamp(progress, 0, 1);
        float first = MathF.Atan2(enter.Z - center.Z, enter.X - center.X);
        var begins = enter - Around(first, 0);
        var ends = exit - Around(0, 1);
        return Around(float.Lerp(first, rounds * MathF.Tau, t), t)
            + (begins * Fade(t / PoleMeetingShare)) + (ends * Fade((1 - t) / PoleMeetingShare));

        Vector3 Around(float angle, float share)
        {
            var (sin, cos) = MathF.SinCos(angle);
            return new Vector3(
                center.X + (radius * cos), center.Y + float.Lerp(enter.Y, exit.Y, share), center.Z + (radius * sin));
        }
    }

    /// <summary>From one step to the next, swaying to the sides.</summary>
    public static Vector3 OnStairs(Vector3 start, Vector3 target, float amplitude, float frequency, float progress)
    {
        var right = Vector3.Cross(Vector3.UnitY, Space.Normalize(target - start));
        float wave = amplitude * MathF.Sin(progress * MathF.Tau * frequency);
        return Vector3.Lerp(start, target, Math.Clamp(progress, 0, 1)) + (right * wave);
    }

    // From 1 to nothing, without a jerk.
    private static float Fade(float share)
    {
        float left = 1 - Math.Clamp(share, 0, 1);
        return left * left * (3 - (2 * left));
    }
}
