using System.Collections;
using System.Numerics;
using Coilrun.Field;
using Coilrun.Util;
using Engine;
using Engine.Contacts;
using Ostrel.Statics;

namespace Coilrun.Snake;

/// <summary>Obstacles that hold the snake up, or carry it along. Nothing protects it on such a way.</summary>
public sealed partial class PlayerSnake
{
    private const float OBSTACLE_WAIT = 0.2f; // seconds without steering
    private const float OBSTACLE_WAIT_AGAIN = 0.6f;
    private const int MostBumps = 2;

    private SnakePassage? _passage;
    private int _bumpsInARow; // into obstacles, without time to steer in between

    /// <summary>True from the entry into an obstacle that carries the snake until all of it is through.</summary>
    public bool IsPassing => _passage is not null;

    private bool IsCarried => _passage is { HoldsHead: true };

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

    protected override void OnHeadEnterObstacleWall(object? argument)
    {
        if (argument is not Collider obstacle || IsCarried) return;
        var point = obstacle.ClosestPoint(HeadPosition);
        var away = Space.Normalize(new Vector3(HeadPosition.X - point.X, HeadPosition.Y, HeadPosition.Z - point.Z));
        bool isFirst = HasControl;
        if (isFirst)
        {
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Snake_Player_Collision_Effect);
            ShowCrash(HeadPosition, force: true);
        }

        // Inside of it every point is the closest: out where it came from.
        if (away == Vector3.Zero) away = -Head.Transform.Forward;
        // Thrown to and fro between two of them, it would never get away but sideways.
        _bumpsInARow = isFirst ? 1 : _bumpsInARow + 1;
        SetHeadRotation(Space.Look(_bumpsInARow <= MostBumps ? away : SteeringRules.Along(Head.Transform.Forward, away)));
        LoseControl(isFirst ? OBSTACLE_WAIT : OBSTACLE_WAIT_AGAIN);
    }

    /// <summary>Also ends a way that the snake was on: whatever cuts it off, nobody stays in the ground or up in the air.</summary>
    protected override void StopAll()
    {
        base.StopAll();
        _airboneBehavior.Land();
        if (_passage is null) return;
        EndPassage();
        foreach (var part in Parts.Parts) part.WorldPos = part.WorldPos with { Y = 0 };
        Parts.ResetPath();
    }

    private void HearObstacles()
    {
        Collision.AddOnEnterObstacle(EObstacleType.WormHole, OnEnterObstacle_Warp);
        Collision.AddOnEnterObstacle(EObstacleType.Bridge, OnEnterObstacle_Bridge);
        Collision.AddOnEnterObstacle(EObstacleType.Pole, OnEnterObstacle_Pole);
        Collision.AddOnEnterObstacle(EObstacleType.Stairs, OnEnterObstacle_Stairs);
    }

    private void Pass(Action? doneCallback, Func<SnakePassage, IEnumerator> way, bool isProtected = true)
    {
        // Two of them in one frame: the first one has it.
        if (IsDead || IsCarried)
        {
            doneCallback?.Invoke();
            return;
        }

        // Only a tail may still be on its way out of the last one.
        EndPassage();
        _passage = new SnakePassage(doneCallback);
        if (isProtected) State?.AddState(ESnakeState.Invincible_Force);
        _passage.Routine = StartRoutine(Co_Pass(way(_passage)));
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
        NamePlate?.SetTMPRotation(FieldConfig.CAMERA_DEFAULT_ROTATION);
        SetHeadPosition(HeadPosition with { Y = 0 });
        var ahead = Space.Normalize(Head.Transform.Forward with { Y = 0 });
        SetHeadRotation(Space.Look(ahead));
        State?.RemoveState(ESnakeState.Invincible_Force);
    }
}
