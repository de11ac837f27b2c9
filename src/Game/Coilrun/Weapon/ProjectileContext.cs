using System.Numerics;
using Coilrun.Snake;
using Ostrel.Statics;

namespace Coilrun.Weapon;

/// <summary>What somebody shoots.</summary>
/// <param name="Type">What it does to those it hits.</param>
/// <param name="BaseInfo">Who shot it.</param>
/// <param name="Start">Where it leaves.</param>
/// <param name="Duration">Seconds for which it flies at most.</param>
public sealed record ProjectileContext(EProjectileType Type, BaseInfo BaseInfo, Vector3 Start, float Duration);
