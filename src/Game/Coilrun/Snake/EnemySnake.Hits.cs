/*
 * JudgeBody weighs a head's touch on this body; a cut severs it at the touched part, a hold only
 * shows a crash, and without part or head nothing happens.
 */
using Engine.Contacts;

namespace Coilrun.Snake;

/// <summary>What other heads do to a rival.</summary>
public sealed partial class EnemySnake
{
    protected override Action<ESnakeType, ESnakeType>? OnHitProjectile => EnemyContext.OnHitProjectile;

    public override void OnBodyEnterHead(Collider my, Collider other)
    {
        var (result, part, head) = JudgeBody(my, other);
        if (part is null || head is null) return;
        if (result == EBodyResult.Cut) CutBody(part, head.BaseType);
        else if (result == EBodyResult.Holds) ShowCrash(part.WorldPos, force: false);
    }
}
