namespace Coilrun.Weapon;

/// <summary>Each has a template of its name in the folder of the weapons.</summary>
public enum EWeaponType
{
    Shooter = 0,
}
