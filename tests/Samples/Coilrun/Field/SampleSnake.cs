using System.Numerics;
using Coilrun.Field;
using Coilrun.Snake;
using Engine;
using Engine.Contacts;
using Ostrel.Statics;

namespace Samples.Coilrun.Field;

/// <summary>A snake of which only the name and the level are seen.</summary>
internal sealed class SampleSnake(string name) : IFieldSnake
{
    /// <summary>As long as names get, and with what a player may type.</summary>
    public static IReadOnlyList<IFieldSnake> Ranking { get; } =
        [.. new[] { "Biscuit", "WWWWWWWWWW", "Pip <3", "Sir Wriggles", "하늘이", "Mo", "Noodle", "Zig" }.Select(name => new SampleSnake(name))];

    public float FinalSpeed => 0;

    public ESnakeType Type => ESnakeType.Enemy;

    // No view asks for more of its owner than the name.
    public BaseInfo BaseInfo { get; } = new(null!, null!, name);

    public BaseStat BaseStat { get; } = new(0, 0, Vector3.Zero, 1, static () => 1);

    public void SetCrown(Transform crownTF)
    {
    }

    public void OnGetFieldItem(FieldItem fieldItem)
    {
    }

    public void OnHeadEnterWall(Collider my, Collider other)
    {
    }

    public void OnHeadEnterProjectile(Collider my, Collider other)
    {
    }

    public void OnBodyEnterProjectile(Collider my, Collider other)
    {
    }

    public void SetSpeedMultiplier(float multiplier)
    {
    }

    public void ReplaceHeadBehavior_Classic()
    {
    }

    public void EquipShooter(EProjectileType projectileType, EShootType shootType, int count)
    {
    }
}
