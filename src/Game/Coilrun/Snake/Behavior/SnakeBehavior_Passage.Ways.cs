/*
 * Moves the head through wormholes, over bridges, round poles, up stairs and to a given target, as
 * routines that run frame by frame. Most of the movement goes through Co_Play, which turns time
 * into a share from 0 to 1 and stands still in a pause. Co_Carry puts a way in place of the head's
 * own routine and starts that routine again afterwards. Co_Warp instead relies on the head's own
 * movement and only steers it and adds to it.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Field;
using Engine;

namespace Coilrun.Snake.Behavior;

/// <summary>The ways through obstacles, each from the head's entry until the player steers again.</summary>
public sealed partial class SnakeBehavior_Passage
{
    private Clock Clock => baseInfo.BaseGO.Host.Clock;

    // The head goes where the way leads, not where it looks.
    private IEnumerator Co_Carry(IEnumerator way)
    {
        // Stopped for the whole way, or two routines would set the head's place in the same frame.
        parts.StopMoveHead();
        yield return way;
        ReleaseHead();
        parts.StartMoveHead();
    }

    // Dives as it moves: its own way carries it down, and up again at the other end.
    private IEnumerator Co_Warp(WormHoleEnterContext hole, SnakePassage passage)
    {
        const float DiveTime = 0.3f; // seconds
        const float GlideTime = 1;
        const float GlideSpeed = 0.1f; // of the camera's own
        const float Wider = 40;
        var camera = CameraManager.Instance;
        // The old forward serves as up, since the vertical axis runs along the view when looking
        // straight down.
        var (from, down) = (baseInfo.HeadTF.Rotation, Space.Look(-Vector3.UnitY, up: baseInfo.HeadTF.Forward));
        yield return Co_Play(DiveTime, share => baseInfo.SetHeadRotation(Quaternion.Slerp(from, down, share)));
        yield return Co_Play(DiveTime, Sink);
        camera.FollowSpeed = passage.Camera.FollowSpeed * GlideSpeed;
        camera.FollowTF = hole.ExitTF;
        passage.Camera.Widen(Wider);
        yield return Co_Play(GlideTime, Sink);
        // Takes back the same amount that was added before the glide; the two calls have to stay
        // paired.
        passage.Camera.Widen(-Wider);
        yield return Co_Play(GlideTime, Sink);
        // Laid out to look upwards, so the head's own movement lifts it until the wait below sees
        // it at height 0.
        arrangeParts(hole.EnterTF.Position, Vector3.UnitY);
        camera.FollowSpeed = passage.Camera.FollowSpeed;
        while (baseInfo.HeadPos.Y < 0) yield return null;
        hole.OnWarpOut?.Invoke();
        baseInfo.SetHeadPosition(hole.ExitTF.Position);
        baseInfo.SetHeadRotation(Quaternion.Identity);
        ReleaseHead();
        // Keeps the way open until the tail has followed: 21 parts 0.5 apart at a speed of 5 need
        // 0.5 * 20 / 5 = 2 seconds.
        yield return Co_Play(parts.PartDistance * (parts.PartCount - 1) / getSpeed(), static _ => { });

        // A long body is sucked in, so that its tail is gone before it comes out elsewhere.
        void Sink(float share)
        {
            float length = parts.PartDistance * parts.PartCount;
            // The sinking phases last 0.3 + 1 + 1 = 2.3 seconds together. A body of length 46
            // needs a speed of 20, so at 15 the missing 5 is added; a body that is fast enough
            // gets nothing.
            float missing = (length / (DiveTime + GlideTime + GlideTime)) - getSpeed();
            if (missing > 0) baseInfo.SetHeadPosition(baseInfo.HeadPos - new Vector3(0, missing * Clock.DeltaTime, 0));
        }
    }

    private IEnumerator Co_Bridge(BridgeEnterContext bridge)
    {
        var (enter, exit) = (bridge.EnterTF.Position, bridge.ExitTF.Position);
        yield return Co_Play(bridge.CrossDuration, share =>
        {
            baseInfo.SetHeadPosition(PassageRules.OnBridge(enter, exit, share));
            baseInfo.SetHeadRotation(Quaternion.Identity);
        });
    }

    private IEnumerator Co_Pole(PoleEnterContext pole)
    {
        var enter = baseInfo.HeadPos;
        // Half the snake's width is added, so that the head's centre runs outside the pole.
        float radius = pole.Radius + (baseInfo.Scale.X * 0.5f);
        yield return Co_Play(pole.Duration, share => GoTo(
            PassageRules.OnPole(pole.CenterPos, enter, pole.ExitPos, radius, pole.RotationCount, share)));
        baseInfo.SetHeadRotation(Quaternion.Identity);
        yield return Co_Drop();
    }

    private IEnumerator Co_Stairs(StairsEnterContext stairs)
    {
        var points = stairs.StairsPoints;
        int legs = points.Count - 1;
        var camera = CameraManager.Instance;
        var orbit = new CameraOrbit(camera, baseInfo.HeadPos);
        camera.FollowTF = null;
        for (int i = 1; i <= legs; i++)
        {
            var (start, target) = (baseInfo.HeadPos, points[i].Position);
            // The last leg turns the camera back to the usual view, so the last camera point isn't
            // read.
            var (from, to) = (camera.Rotation, i == legs ? usualView : stairs.CameraPoints[i].Rotation);
            // Each leg gets the same time, whatever its length: four points and 3 seconds make
            // three legs of 1 second.
            yield return Co_Play(stairs.Duration / legs, share =>
            {
                GoTo(PassageRules.OnStairs(start, target, stairs.WaveAmplitude, stairs.WaveFrequency, share));
                orbit.Look(baseInfo.HeadPos, Quaternion.Slerp(from, to, share));
                turnName(camera.Rotation);
            });
        }
    }

    private IEnumerator Co_MoveToTarget(Transform target, float duration, bool resumeMove)
    {
        const float Amplitude = 6;
        parts.StopMoveHead();
        var start = baseInfo.HeadPos;
        var right = Vector3.Cross(Vector3.UnitY, Space.Normalize(target.Position - start));
        yield return Co_Play(duration, share =>
        {
            // One full swing a second, 6 to either side, taken from the clock and not from the
            // share. It needn't be zero at the end, which is why the head is set on the target
            // afterwards.
            float wave = Amplitude * MathF.Sin((float)(Clock.Time % 1) * MathF.Tau);
            GoTo(Vector3.Lerp(start, target.Position, share) + (right * wave));
        });
        baseInfo.SetHeadPosition(target.Position);
        ReleaseHead();
        if (resumeMove) parts.StartMoveHead();
    }

    // Lets go in the air and lands a little further on.
    private IEnumerator Co_Drop()
    {
        float gravity = 120 * baseInfo.Scale.Y;
        for (float falling = 0; baseInfo.HeadPos.Y > 0;)
        {
            if (!baseInfo.IsPaused)
            {
                float seconds = Clock.DeltaTime;
                // The fall gets faster by the frame: at scale 1 and 0.02 seconds a frame, the
                // speed is 2.4, then 4.8. The height is cut off at 0, which ends the loop.
                falling += gravity * seconds;
                var next = baseInfo.HeadPos + new Vector3(0, -falling, getSpeed()) * seconds;
                baseInfo.SetHeadPosition(next with { Y = Math.Max(next.Y, 0) });
            }

            yield return null;
        }
    }

    private void GoTo(Vector3 place)
    {
        // Turned first, because the direction is measured from the place that the head is about to
        // leave.
        baseInfo.SetHeadRotation(Space.Look(place - baseInfo.HeadPos));
        baseInfo.SetHeadPosition(place);
    }

    // In a pause everybody stands still, wherever he is.
    private IEnumerator Co_Play(float seconds, Action<float> move)
    {
        for (float elapsed = 0; elapsed < seconds;)
        {
            if (!baseInfo.IsPaused)
            {
                elapsed += Clock.DeltaTime;
                // The cap makes the last call get exactly 1, so a way ends on its end point even
                // after a long frame. With zero seconds, move isn't called at all.
                move(Math.Min(elapsed / seconds, 1));
            }

            yield return null;
        }
    }
}
