/*
 * Moves the head along scripted paths through wormholes, bridges, poles and stairs, or to a
 * target, as routines that advance frame by frame. Co_Play turns unpaused time into a share from 0
 * to 1, and each way maps that share to a place or rotation. Co_Carry wraps a way that sets every
 * place itself, so the snake's own movement rests meanwhile; Co_MoveToTarget does this for itself,
 * while Co_Warp needs that movement running.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Field;
using Engine;

namespace Coilrun.Snake;

/// <summary>The ways through obstacles, each from the head's entry until the player steers again.</summary>
public sealed partial class PlayerSnake
{
    // The head goes where the way leads, not where it looks.
    private IEnumerator Co_Carry(IEnumerator way)
    {
        Parts.StopMoveHead();
        yield return way;
        ReleaseHead();
        Parts.StartMoveHead();
    }

    // Dives as it moves: its own way carries it down, and up again at the other end.
    private IEnumerator Co_Warp(WormHoleEnterContext hole, SnakePassage passage)
    {
        const float DiveTime = 0.3f; // seconds
        const float GlideTime = 1;
        const float GlideSpeed = 0.1f; // of the camera's own
        const float Wider = 40;
        var camera = CameraManager.Instance;
        // Looking straight down, the usual up would be parallel to the view, so the old forward
        // serves as up.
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
        // Waits until the tail has come as far as the head: 11 parts, 2 apart, at speed 10 take 2
        // seconds. A single part waits for nothing.
        yield return Co_Play(Parts.PartDistance * (Parts.PartCount - 1) / FinalSpeed, static _ => { });

        // A long body is sucked in, so that its tail is gone before it comes out elsewhere.
        void Sink(float share)
        {
            float length = Parts.PartDistance * Parts.PartCount;
            // The three plays that sink last 2.3 seconds together. A length of 46 needs speed 20;
            // at a FinalSpeed of 15 the missing 5 are added downwards.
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
        // Half the snake's width keeps its side, not its middle, on the pole: radius 3 and scale 2
        // give 4.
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
            // The last leg turns to the default view, so no camera point is read for it.
            var (from, to) = (camera.Rotation, i == legs ? FieldConfig.CAMERA_DEFAULT_ROTATION : stairs.CameraPoints[i].Rotation);
            yield return Co_Play(stairs.Duration / legs, share =>
            {
                // The head moves first, then the camera around it, then the name plate, which
                // copies the camera's new rotation.
                GoTo(PassageRules.OnStairs(start, target, stairs.WaveAmplitude, stairs.WaveFrequency, share));
                orbit.Look(HeadPosition, Quaternion.Slerp(from, to, share));
                NamePlate?.SetTMPRotation(camera.Rotation);
            });
        }
    }

    private IEnumerator Co_MoveToTarget(Transform target, float duration, bool resumeMove)
    {
        const float Amplitude = 6;
        Parts.StopMoveHead();
        var start = HeadPosition;
        var right = Vector3.Cross(Vector3.UnitY, Space.Normalize(target.Position - start));
        yield return Co_Play(duration, share =>
        {
            // One swing a second by game time, not by share, so it may be off the line when the
            // time is up; the exact place is set afterwards.
            float wave = Amplitude * MathF.Sin((float)(Host.Clock.Time % 1) * MathF.Tau);
            GoTo(Vector3.Lerp(start, target.Position, share) + (right * wave));
        });
        SetHeadPosition(target.Position);
        ReleaseHead();
        if (resumeMove) Parts.StartMoveHead();
    }

    // Lets go in the air and lands a little further on.
    private IEnumerator Co_Drop()
    {
        float gravity = 120 * BaseStat.Scale.Y;
        for (float falling = 0; HeadPosition.Y > 0;)
        {
            if (!IsPaused)
            {
                float seconds = Host.Clock.DeltaTime;
                falling += gravity * seconds;
                var next = HeadPosition + new Vector3(0, -falling, FinalSpeed) * seconds;
                // Stopping at exactly 0 ends the loop and keeps the head from sinking below the
                // ground.
                SetHeadPosition(next with { Y = Math.Max(next.Y, 0) });
            }

            yield return null;
        }
    }

    private void GoTo(Vector3 place)
    {
        // Turns before moving: afterwards the difference would be zero and give no direction.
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
                // The last step always gets exactly 1: 0.25 seconds in frames of 0.1 give 0.4,
                // 0.8, 1. With no seconds, move is never called.
                move(Math.Min(elapsed / seconds, 1));
            }

            yield return null;
        }
    }
}
