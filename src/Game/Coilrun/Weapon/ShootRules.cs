using System.Numerics;
using Ostrel.Statics;

namespace Coilrun.Weapon;

/// <summary>How many shots fly at once, and where to.</summary>
public static class ShootRules
{
    private const float FAN_NARROW_ANGLE = 30; // degrees
    private const float FAN_WIDE_ANGLE = 60;
    private const float CIRCLE_HALF_ANGLE = 180;
    private const float CIRCLE_FULL_ANGLE = 360;

    public static Weapon_Shooter.EShootMode GetShootMode(EShootType shootType) =>
        shootType == EShootType.Forward ? Weapon_Shooter.EShootMode.Single : Weapon_Shooter.EShootMode.Multi;

    /// <summary>Into how many volleys a number of shots is divided.</summary>
    public static int GetShootCount(EShootType shootType, int count) => shootType switch
    {
        EShootType.Forward => count,
        EShootType.Fan_Narrow_Twice or EShootType.Fan_Wide_Twice
            or EShootType.Circle_Half_Twice or EShootType.Circle_Full_Twice => 2,
        _ => 1,
    };

    /// <summary>The directions of one volley in degrees, evenly from one end to the other.</summary>
    public static float[] GetAngles(EShootType shootType, int count)
    {
        if (count <= 1) return count == 1 ? [0] : [];
        float spread = shootType switch
        {
            EShootType.Fan_Narrow or EShootType.Fan_Narrow_Twice => FAN_NARROW_ANGLE,
            EShootType.Fan_Wide or EShootType.Fan_Wide_Twice => FAN_WIDE_ANGLE,
            EShootType.Circle_Half or EShootType.Circle_Half_Twice => CIRCLE_HALF_ANGLE,
            EShootType.Circle_Full or EShootType.Circle_Full_Twice => CIRCLE_FULL_ANGLE,
            _ => 0,
        };
        return [.. Enumerable.Range(0, count).Select(i => (spread / (count - 1) * i) - (spread / 2))];
    }

    /// <summary>Turns a direction about the vertical axis.</summary>
    public static Vector3 Turn(Vector3 direction, float degrees)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new Vector3((direction.X * cos) - (direction.Z * sin), direction.Y, (direction.X * sin) + (direction.Z * cos));
    }
}
