/*
 * Turns a drawn row of the boost chance into the weapon to shoot with: its element, its pattern
 * and its count. Of does the work, with IsFire and ShootOf reading the reward type.
 */
using Ostrel.Statics;

namespace Coilrun.AdBreak;

/// <summary>What a card of the boost chance shoots.</summary>
public readonly record struct BoostChanceWeapon(EProjectileType Projectile, EShootType Shoot, int Count)
{
    /// <summary>
    /// Rests on the order of the enum: the fire types must stay in one block from narrow fan to
    /// full circle. Whatever lies outside it counts as ice.
    /// </summary>
    public static bool IsFire(EBoostChanceRewardType type) =>
        type is >= EBoostChanceRewardType.Shooter_Fire_Fan_Narrow and <= EBoostChanceRewardType.Shooter_Fire_Circle_Full;

    /// <param name="drawn">The card.</param>
    /// <param name="round">All cards of its round: every better weapon is the full circle of its element, twice.</param>
    /// <param name="isUpgrade">The better one.</param>
    public static BoostChanceWeapon? Of(BoostChanceData drawn, IReadOnlyList<BoostChanceData> round, bool isUpgrade)
    {
        // Has to come before IsFire, which would take Unknown for ice.
        if (drawn.RewardType == EBoostChanceRewardType.Unknown) return null;
        bool isFire = IsFire(drawn.RewardType);
        var projectile = isFire ? EProjectileType.Fire : EProjectileType.Ice;
        if (!isUpgrade) return new BoostChanceWeapon(projectile, ShootOf(drawn.RewardType), drawn.shoot_default_count);
        var best = isFire ? EBoostChanceRewardType.Shooter_Fire_Circle_Full : EBoostChanceRewardType.Shooter_Ice_Circle_Full;
        // The better count comes from the full circle's row, not from the drawn one: a narrow fire
        // fan takes shoot_rv_count of the full fire circle. If the round has no such row, the
        // drawn one's is used.
        var row = round.FirstOrDefault(row => row.RewardType == best) ?? drawn;
        return new BoostChanceWeapon(projectile, EShootType.Circle_Full_Twice, row.shoot_rv_count);
    }

    /// <summary>
    /// The last arm takes both full circles, and any type not named above.
    /// </summary>
    private static EShootType ShootOf(EBoostChanceRewardType type) => type switch
    {
        EBoostChanceRewardType.Shooter_Fire_Fan_Narrow or EBoostChanceRewardType.Shooter_Ice_Fan_Narrow => EShootType.Fan_Narrow,
        EBoostChanceRewardType.Shooter_Fire_Fan_Wide or EBoostChanceRewardType.Shooter_Ice_Fan_Wide => EShootType.Fan_Wide,
        EBoostChanceRewardType.Shooter_Fire_Circle_Half or EBoostChanceRewardType.Shooter_Ice_Circle_Half => EShootType.Circle_Half,
        _ => EShootType.Circle_Full,
    };
}
