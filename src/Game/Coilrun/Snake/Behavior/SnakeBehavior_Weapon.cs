using Ostrel.Statics;

namespace Coilrun.Snake.Behavior;

/// <summary>The weapon that a snake carries. There are none on the arena yet, so every snake stays unarmed.</summary>
public sealed class SnakeBehavior_Weapon : ISnakeBehavior
{
    public void EquipShooter(
        Action<Action, float> playShootAnimation, EProjectileType projectileType, EShootType shootType, int count)
    {
    }

    public void RemoveWeapon()
    {
    }

    public void Release() => RemoveWeapon();
}
