namespace Ostrel.Statics;

/// <summary>What weapons and drones shoot.</summary>
public enum EProjectileType
{
    Unknown = 0,
    Fire = 1,
    Ice = 2,
    Bullet = 3,
}
