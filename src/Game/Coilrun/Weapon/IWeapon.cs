namespace Coilrun.Weapon;

/// <summary>Something on a snake's head that attacks by itself.</summary>
public interface IWeapon
{
    EWeaponType Type { get; }

    void Init(WeaponContext context);

    void Release();

    /// <param name="count">Shots in all.</param>
    /// <param name="isStop">While it is true, no shot leaves.</param>
    void Attack(int count, Func<bool> isStop);
}
