/*
 * Steers a rival by sight and by touch. InitSight hangs an EnemyAI on the head and hands it two
 * callbacks: OnEnterAI starts a turn to or from what was seen, and LookAhead checks the way for
 * walls and obstacles. The turn routine closes the eyes, swings the head, waits and opens them
 * again. Bounces set a heading at once, so they call CancelTurn first; otherwise a routine still
 * swinging would overwrite it on the next frame.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Field;
using Engine;
using Engine.Contacts;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Snake;

/// <summary>How a rival steers: it turns to or from what it sees, is blind for a while after, and bounces off walls.</summary>
public sealed partial class EnemySnake
{
    private const string PATH_AI = "Snake/EnemyAI";
    private const float DETECT_WALL_DISTANCE = 30;
    private const float LongestTurn = 1; // seconds
    private const float SwingSpeed = 300; // degrees a second

    private readonly List<Collider> _ahead = [];
    private EnemyAI? _ai;
    private float _detectElapsed;
    /// <summary>
    /// Drawn in InitSight and again only at revival, so the turns between wait equally long.
    /// </summary>
    private float _detectInterval;
    private Routine? _coTurn;
    /// <summary>
    /// Lets the first look pass whatever the interval is.
    /// </summary>
    private double _lastDetectWallTime = double.NegativeInfinity; // game time

    /// <summary>Turns away from a point that it can't pass.</summary>
    public override void Reflect(Vector3 pos)
    {
        CancelTurn();
        LookAlong(SteeringRules.Mirror(Head.Transform.Forward, Space.Normalize(HeadPosition - pos)));
    }

    public override void OnHeadEnterWall(Collider my, Collider other)
    {
        // Invisible walls are ignored on touch, while DetectWall bounces off either kind.
        if (other.Get<FieldWall>() is { IsInvisible: false } wall) BounceOff(wall);
    }

    private void InitSight()
    {
        _ai = ObjectUtil.LoadAndInstantiate<EnemyAI>(PATH_AI, Head.Transform);
        _ai?.Init(OnEnterAI, LookAhead);
        _detectInterval = NextInterval() + EnemyContext.FixedDetectInterval;
    }

    private float NextInterval() => Host.Chance.Range(EnemyContext.DetectIntervalMin, EnemyContext.DetectIntervalMax);

    private void CloseEyes()
    {
        if (!_ai.IsGone()) _ai.EnableCollider = false;
    }

    private void OpenEyes()
    {
        if (!_ai.IsGone()) _ai.EnableCollider = true;
    }

    private void OpenEyesLater(float interval)
    {
        _detectInterval = interval;
        _detectElapsed = 0;
        this.Invoke(CoroutineUtil.WaitForSeconds(interval), OpenEyes);
    }

    private void OnEnterAI(Collider other)
    {
        _coTurn?.Stop();
        int layer = other.SceneObject.Layer;
        if (layer == ObjectLayer.Item)
        {
            TurnTo(other.Transform.Position, isThreat: false);
        }
        else if (layer == ObjectLayer.Head && SnakePart.Identify(other) is { } head && head != Head)
        {
            // Equal levels count as a threat: at level 12 it flees a head of 12 and goes for one
            // of 11.
            TurnTo(head.WorldPos, isThreat: head.Context.BaseLevel >= BaseStat.Level);
        }
    }

    private void TurnTo(Vector3 target, bool isThreat) =>
        _coTurn = StartRoutine(Co_Turn(SteeringRules.TowardsOrAway(HeadPosition, target, isThreat)));

    private IEnumerator Co_Turn(Vector3 direction)
    {
        CloseEyes();
        var start = Head.Transform.Rotation;
        var end = Space.Look(direction);
        float duration = Host.Chance.Range(0, LongestTurn);
        // Each step starts from the same rotation, so after 0.1 s of a 0.5 s turn a fifth is done;
        // a draw of 0 skips the loop and with it the division.
        for (float elapsed = 0; elapsed < duration;)
        {
            elapsed += Host.Clock.DeltaTime;
            SetHeadRotation(Quaternion.Lerp(start, end, Math.Clamp(elapsed / duration, 0, 1)));
            yield return null;
        }

        // Counts in a field, not a local, so that CancelTurn can tell how much blind time is left.
        for (_detectElapsed = 0; _detectElapsed < _detectInterval; _detectElapsed += Host.Clock.DeltaTime) yield return null;
        OpenEyes();
    }

    // Something forced another heading on it: the rest of the blind time still has to pass.
    private void CancelTurn()
    {
        if (_coTurn is null) return;
        _coTurn.Stop();
        _coTurn = null;
        // With an interval of 3 s and 1 s waited, the eyes open 2 s later.
        float left = _detectInterval - _detectElapsed;
        if (left > 0) this.Invoke(CoroutineUtil.WaitForSeconds(left), OpenEyes);
        else OpenEyes();
    }

    private void LookAhead()
    {
        if (IsDead) return;
        DetectWall();
        // A paused or frozen rival still looks for walls but doesn't swing.
        if (!IsPaused && !IsActiveState(ESnakeState.Frozen)) SwingRoundObstacles();
    }

    // Whoever only bounces off what anybody can see from afar looks blind.
    private void SwingRoundObstacles()
    {
        const float Ahead = 0.25f; // seconds
        const float Reach = 2; // of its size
        float size = BaseStat.Scale.X;
        // With size 1 and speed 8 the centre lies 2 + 2 = 4 ahead; a radius of 2 then covers 2 to
        // 6.
        var place = HeadPosition + (Head.Transform.Forward * ((size * Reach) + (FinalSpeed * Ahead)));
        _ahead.Clear();
        Host.Contacts.Overlap(place, size * Reach, 1 << ObjectLayer.Obstacle, _ahead);
        var away = Vector3.Zero;
        foreach (var collider in _ahead)
            if (collider.Get<Obstacle_Wall>() is not null) away += Space.Normalize(HeadPosition - collider.ClosestPoint(HeadPosition));
        // Nothing near, or pushes that cancel out exactly, leave the heading and a running turn
        // alone.
        if (away == Vector3.Zero) return;
        CancelTurn();
        var along = Space.Look(SteeringRules.Along(Head.Transform.Forward, away));
        // At 0.02 s a frame that is a step of 6 degrees.
        SetHeadRotation(SteeringRules.Turn(Head.Transform.Rotation, along, SwingSpeed * Host.Clock.DeltaTime));
    }

    private void DetectWall()
    {
        double now = Host.Clock.Time;
        if (now < _lastDetectWallTime + EnemyContext.WallDetectInterval) return;
        var eye = new Vector3(HeadPosition.X, HeadPosition.Y * 1.5f, HeadPosition.Z);
        if (!Host.Contacts.Ray(eye, Head.Transform.Forward, DETECT_WALL_DISTANCE, ObjectLayer.WallLayerMask, out var hit)) return;
        if (hit.Collider.Get<FieldWall>() is { } wall) BounceOff(wall);
        // Reached only once the ray has hit, so the interval runs from the last hit and a miss
        // looks again at the next call.
        _lastDetectWallTime = now;
    }

    protected override void OnHeadEnterObstacleWall(object? argument)
    {
        if (argument is not Collider obstacle)
        {
            Host.Log.Error("OnHeadEnterObstacleWall argument is null");
            return;
        }

        var point = obstacle.ClosestPoint(HeadPosition);
        CancelTurn();
        var away = Space.Normalize(new Vector3(HeadPosition.X - point.X, HeadPosition.Y, HeadPosition.Z - point.Z));
        // Inside of it every point is the closest: out where it came from.
        LookAlong(away == Vector3.Zero ? -Head.Transform.Forward : away);
    }

    private void BounceOff(FieldWall wall)
    {
        CancelTurn();
        SetHeadRotation(wall.GetReflectionRotation(HeadPosition, Head.Transform.Forward));
    }

    private void LookAlong(Vector3 direction) => SetHeadRotation(Space.Look(direction));
}
