using System.Collections;
using System.Numerics;
using Coilrun.Field;
using Engine;
using Ostrel.Statics;

namespace Coilrun.Snake.Behavior;

/// <summary>Carries a snake through obstacles. Until it is out of one its head goes where the way leads.</summary>
/// <param name="usualView">How the camera looks at the arena.</param>
/// <param name="arrangeParts">Lines the snake up behind a place, looking that way.</param>
/// <param name="turnName">Turns its name plate to the camera.</param>
public sealed partial class SnakeBehavior_Passage(
    BaseInfo baseInfo,
    SnakeBehavior_Parts parts,
    SnakeBehavior_State? state,
    Quaternion usualView,
    Func<float> getSpeed,
    Action<Vector3, Vector3> arrangeParts,
    Action<Quaternion> turnName) : ISnakeBehavior
{
    private SnakePassage? _passage;

    /// <summary>From the entry into an obstacle until all of the snake is through.</summary>
    public bool IsPassing => _passage is not null;

    /// <summary>The way leads its head, and nobody steers it. When that is over, the tail may still be on its way.</summary>
    public bool HoldsHead => _passage is { HoldsHead: true };

    /// <summary>From now on it learns which obstacles the snake enters.</summary>
    public void Hear(SnakeBehavior_Collision collision)
    {
        collision.AddOnEnterObstacle(EObstacleType.WormHole, OnEnterObstacle_Warp);
        collision.AddOnEnterObstacle(EObstacleType.Bridge, OnEnterObstacle_Bridge);
        collision.AddOnEnterObstacle(EObstacleType.Pole, OnEnterObstacle_Pole);
        collision.AddOnEnterObstacle(EObstacleType.Stairs, OnEnterObstacle_Stairs);
    }

    public void OnEnterObstacle_Warp(object? argument)
    {
        if (argument is WormHoleEnterContext hole) Pass(hole.DoneCallback, passage => Co_Warp(hole, passage));
    }

    public void OnEnterObstacle_Bridge(object? argument)
    {
        if (argument is BridgeEnterContext bridge) Pass(bridge.DoneCallback, _ => Co_Carry(Co_Bridge(bridge)));
    }

    public void OnEnterObstacle_Pole(object? argument)
    {
        if (argument is PoleEnterContext pole) Pass(pole.DoneCallback, _ => Co_Carry(Co_Pole(pole)));
    }

    public void OnEnterObstacle_Stairs(object? argument)
    {
        if (argument is StairsEnterContext stairs) Pass(stairs.DoneCallback, _ => Co_Carry(Co_Stairs(stairs)));
    }

    /// <summary>Swims to something that may itself be moving.</summary>
    /// <param name="targetTF">Where it goes.</param>
    /// <param name="duration">In seconds.</param>
    /// <param name="resumeMove">Whether it moves on by itself afterwards.</param>
    /// <param name="doneCallback">Told once, also when the way was cut off.</param>
    public void MoveToTarget(Transform targetTF, float duration, bool resumeMove, Action? doneCallback) =>
        Pass(doneCallback, _ => Co_MoveToTarget(targetTF, duration, resumeMove), isProtected: false);

    /// <summary>Whatever cuts the way off, nobody stays in the ground or up in the air.</summary>
    public void Cancel()
    {
        if (_passage is null) return;
        EndPassage();
        foreach (var part in parts.Parts) part.WorldPos = part.WorldPos with { Y = 0 };
        parts.ResetPath();
    }

    public void Release() => Cancel();

    private void Pass(Action? doneCallback, Func<SnakePassage, IEnumerator> way, bool isProtected = true)
    {
        // Two of them in one frame: the first one has it.
        if (baseInfo.IsDead || HoldsHead)
        {
            doneCallback?.Invoke();
            return;
        }

        // Only a tail may still be on its way out of the last one.
        EndPassage();
        _passage = new SnakePassage(doneCallback);
        if (isProtected) state?.AddState(ESnakeState.Invincible_Force);
        _passage.Routine = baseInfo.StartRoutine(Co_Pass(way(_passage)));
    }

    private IEnumerator Co_Pass(IEnumerator way)
    {
        yield return way;
        EndPassage();
    }

    private void EndPassage()
    {
        if (_passage is not { } passage) return;
        ReleaseHead();
        _passage = null;
        passage.Finish();
    }

    // On the ground, looking along it, with the camera as it was.
    private void ReleaseHead()
    {
        if (_passage is not { HoldsHead: true } passage) return;
        passage.HoldsHead = false;
        passage.Camera.GiveBack();
        turnName(usualView);
        baseInfo.SetHeadPosition(baseInfo.HeadPos with { Y = 0 });
        var ahead = Space.Normalize(baseInfo.HeadTF.Forward with { Y = 0 });
        baseInfo.SetHeadRotation(Space.Look(ahead));
        state?.RemoveState(ESnakeState.Invincible_Force);
    }
}
