using Coilrun.Field;
using Engine.Contacts;

namespace Coilrun.Snake;

/// <summary>What other heads and projectiles do to a rival.</summary>
public sealed partial class EnemySnake
{
    public override void OnBodyEnterHead(Collider my, Collider other)
    {
        var (result, part, head) = JudgeBody(my, other);
        if (part is null || head is null) return;
        if (result == EBodyResult.Cut) CutBody(part, head.BaseType);
        else if (result == EBodyResult.Holds)
            FieldFXPool.Instance.TrySpawnFX(EFieldFXType.Crash, part.WorldPos, BaseStat.Scale * 0.8f, force: false);
    }

    // Nothing flies on the arena yet.
    public void OnHeadEnterProjectile(Collider my, Collider other)
    {
    }

    public void OnBodyEnterProjectile(Collider my, Collider other)
    {
    }
}
