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

    private SnakePassage? _passage;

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
        SetHeadRotation(Space.Look(away == Vector3.Zero ? -Head.Transform.Forward : away));
        LoseControl(isFirst ? OBSTACLE_WAIT : OBSTACLE_WAIT_AGAIN);
    }

    /// <summary>Also ends a way that the snake was on: whatever cuts it off, nobody stays in the ground or up in the air.</summary>
    protected override void StopAll()
    {
        base.StopAll();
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

    private void Pass(Action? doneCallback, Func<SnakePassage, IEnumerator> way)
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
        State?.AddState(ESnakeState.Invincible_Force);
        _passage.Routine = StartRoutine(Co_Pass(way(_passage)));
    }

    private IEnumerator Co_Pass(IEnumerator way)
    {
        yield return way;
        EndPassage();
    }

    // The head goes where the way leads, not where it looks.
    private IEnumerator Co_Carry(IEnumerator way)
    {
        Parts.StopMoveHead();
        yield return way;
        ReleaseHead();
        Parts.StartMoveHead();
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
        NamePlate?.Face(FieldConfig.CAMERA_DEFAULT_ROTATION);
        SetHeadPosition(HeadPosition with { Y = 0 });
        var ahead = Space.Normalize(Head.Transform.Forward with { Y = 0 });
        SetHeadRotation(Space.Look(ahead));
        State?.RemoveState(ESnakeState.Invincible_Force);
    }

    // Dives as it moves: its own way carries it down, and up again at the other end.
    private IEnumerator Co_Warp(WormHoleEnterContext hole, SnakePassage passage)
    {
        const float DiveTime = 0.3f; // seconds
        const float GlideTime = 1;
        const float GlideSpeed = 0.1f; // of the camera's own
        const float Wider = 40;
        var camera = CameraManager.Instance;
        var (from, down) = (Head.Transform.Rotation, Space.Look(-Vector3.UnitY, up: Head.Transform.Forward));
        yield return Co_Play(DiveTime, share => SetHeadRotation(Quaternion.Slerp(from, down, share)));
        yield return Co_Play(DiveTime, Sink);
        camera.FollowSpeed = passage.Camera.FollowSpeed * GlideSpeed;
        camera.FollowTF = hole.ExitTF;
        passage.Camera.Widen(Wider);
        yield return Co_Play(GlideTime, Sink);
        passage.Camera.Widen(-Wider);
        yield return Co_Play(GlideTime, Sink);
        ArrangeParts(hole.EnterTF.Position, Vector3.UnitY);
        camera.FollowSpeed = passage.Camera.FollowSpeed;
        while (HeadPosition.Y < 0) yield return null;
        hole.OnWarpOut?.Invoke();
        SetHeadPosition(hole.ExitTF.Position);
        SetHeadRotation(Quaternion.Identity);
        ReleaseHead();
        yield return Co_Play(Parts.PartDistance * (Parts.PartCount - 1) / FinalSpeed, static _ => { });

        // A long body is sucked in, so that its tail is gone before it comes out elsewhere.
        void Sink(float share)
        {
            float length = Parts.PartDistance * Parts.PartCount;
            float missing = (length / (DiveTime + GlideTime + GlideTime)) - FinalSpeed;
            if (missing > 0) SetHeadPosition(HeadPosition - new Vector3(0, missing * Host.Clock.DeltaTime, 0));
        }
    }

    private IEnumerator Co_Bridge(BridgeEnterContext bridge)
    {
        var (enter, exit) = (bridge.EnterTF.Position, bridge.ExitTF.Position);
        yield return Co_Play(bridge.CrossDuration, share =>
        {
            SetHeadPosition(PassageRules.OnBridge(enter, exit, share));
            SetHeadRotation(Quaternion.Identity);
        });
    }

    private IEnumerator Co_Pole(PoleEnterContext pole)
    {
        var enter = HeadPosition;
        float radius = pole.Radius + (BaseStat.Scale.X * 0.5f);
        yield return Co_Play(pole.Duration, share => GoTo(
            PassageRules.OnPole(pole.CenterPos, enter, pole.ExitPos, radius, pole.RotationCount, share)));
        SetHeadRotation(Quaternion.Identity);
        yield return Co_Drop();
    }

    private IEnumerator Co_Stairs(StairsEnterContext stairs)
    {
        var points = stairs.StairsPoints;
        int legs = points.Count - 1;
        var camera = CameraManager.Instance;
        var orbit = new CameraOrbit(camera, HeadPosition);
        camera.FollowTF = null;
        for (int i = 1; i <= legs; i++)
        {
            var (start, target) = (HeadPosition, points[i].Position);
            var (from, to) = (camera.Rotation, i == legs ? FieldConfig.CAMERA_DEFAULT_ROTATION : stairs.CameraPoints[i].Rotation);
            yield return Co_Play(stairs.Duration / legs, share =>
            {
                GoTo(PassageRules.OnStairs(start, target, stairs.WaveAmplitude, stairs.WaveFrequency, share));
                orbit.Look(HeadPosition, Quaternion.Slerp(from, to, share));
                NamePlate?.Face(camera.Rotation);
            });
        }
    }

    // Lets go in the air and lands a little further on.
    private IEnumerator Co_Drop()
    {
        const float Gravity = 200;
        for (float falling = 0; HeadPosition.Y > 0;)
        {
            if (!IsPaused)
            {
                float seconds = Host.Clock.DeltaTime;
                falling += Gravity * seconds;
                var next = HeadPosition + new Vector3(0, -falling, FinalSpeed) * seconds;
                GoTo(next with { Y = Math.Max(next.Y, 0) });
            }

            yield return null;
        }
    }

    private void GoTo(Vector3 place)
    {
        SetHeadRotation(Space.Look(place - HeadPosition));
        SetHeadPosition(place);
    }

    // In a pause everybody stands still, wherever he is.
    private IEnumerator Co_Play(float seconds, Action<float> move)
    {
        for (float elapsed = 0; elapsed < seconds;)
        {
            if (!IsPaused)
            {
                elapsed += Host.Clock.DeltaTime;
                move(Math.Min(elapsed / seconds, 1));
            }

            yield return null;
        }
    }
}
