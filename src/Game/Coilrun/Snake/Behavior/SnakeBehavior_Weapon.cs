/*
 * Loads a weapon template by the name of its type, makes an instance and holds it until it is
 * replaced or released. EquipShooter runs the whole path: remove, add, attack. If a step of
 * AddWeapon fails, an error is logged, no weapon is held and AttackWeapon does nothing.
 */
using Coilrun.Weapon;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Snake.Behavior;

/// <summary>The one weapon that a snake carries. A new one takes the place of the old.</summary>
public sealed class SnakeBehavior_Weapon(BaseInfo baseInfo) : ISnakeBehavior
{
    private const string PATH_WEAPON = "Weapon/Weapon_";

    private IWeapon? _weapon;

    public void EquipShooter(
        Action<Action, float> playShootAnimation, EProjectileType projectileType, EShootType shootType, int count)
    {
        // Has to come first, since AddWeapon does nothing while a weapon is held.
        RemoveWeapon();
        AddWeapon(new WeaponContext(baseInfo, EWeaponType.Shooter, projectileType, shootType, playShootAnimation));
        AttackWeapon(count);
    }

    public void AddWeapon(WeaponContext context)
    {
        if (_weapon is not null) return;
        // For a Shooter this gives Weapon/Weapon_Shooter.
        string path = PATH_WEAPON + context.WeaponType;
        if (Host.Current.Content.Get<SceneObject>(path) is not { } template)
        {
            Host.Current.Log.Error($"{path}에 프리팹이 없습니다.");
            return;
        }

        if (ObjectUtil.Instantiate(template, null) is not { } made)
        {
            Host.Current.Log.Error($"{path}를 생성할 수 없습니다.");
            return;
        }

        _weapon = made.Get<IWeapon>();
        if (_weapon is null)
        {
            Host.Current.Log.Error($"{path}가 IWeapon 인터페이스를 상속받지 않습니다");
            // Without an IWeapon nothing here would hold the instance, and it would stay in the
            // scene.
            made.Destroy();
            return;
        }

        _weapon.Init(context);
    }

    public void AttackWeapon(int count) => _weapon?.Attack(count, () => baseInfo.IsPaused);

    public void RemoveWeapon()
    {
        _weapon?.Release();
        _weapon = null;
    }

    public void Release() => RemoveWeapon();
}
