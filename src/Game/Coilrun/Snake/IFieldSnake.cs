using Coilrun.Field;
using Engine;
using Engine.Contacts;
using Ostrel.Statics;

namespace Coilrun.Snake;

/// <summary>A snake as the match sees it.</summary>
public interface IFieldSnake
{
    float FinalSpeed { get; }

    ESnakeType Type { get; }

    BaseInfo BaseInfo { get; }

    BaseStat BaseStat { get; }

    void SetCrown(Transform crownTF);

    void OnGetFieldItem(FieldItem fieldItem);

    void OnHeadEnterWall(Collider my, Collider other);

    void OnHeadEnterProjectile(Collider my, Collider other);

    void OnBodyEnterProjectile(Collider my, Collider other);

    void SetSpeedMultiplier(float multiplier);

    /// <summary>Every touch of another snake kills, as in the oldest of snake games.</summary>
    void ReplaceHeadBehavior_Classic();

    void EquipShooter(EProjectileType projectileType, EShootType shootType, int count);
}
