using Coilrun.Snake;
using Ostrel.Statics;

namespace Coilrun.Weapon;

/// <summary>Who carries a weapon, and what it shoots.</summary>
/// <param name="BaseInfo">The snake.</param>
/// <param name="WeaponType">Which template it has.</param>
/// <param name="ProjectileType">What flies.</param>
/// <param name="AttackType">In which directions.</param>
/// <param name="PlayShootAni">Lets the head spit at a speed; the action runs at the moment when something flies out.</param>
public sealed record WeaponContext(
    BaseInfo BaseInfo,
    EWeaponType WeaponType,
    EProjectileType ProjectileType,
    EShootType AttackType,
    Action<Action, float> PlayShootAni);
