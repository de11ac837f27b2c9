/*
 * Keeps the ordered list of parts and the path of points that the body follows. Index 0 is the
 * head in both, and part i is placed at point i. While the body routine runs, FollowHead feeds the
 * head's place to the path, places and turns the parts from front to back, and lets Fold shift
 * what is shown where the path is folded. The path needs points, from ResetPath, ArrangeParts or
 * AddLast, before StartMoveBody, since the routine ends on an empty path.
 */
using System.Collections;
using System.Numerics;
using Engine;

namespace Coilrun.Snake.Behavior;

/// <summary>The parts of a snake, head first, and how the body follows the head.</summary>
public sealed class SnakeBehavior_Parts(BaseInfo baseInfo, int maxPartCount, IEnumerator coMoveHead) : ISnakeBehavior
{
    private const float WAIT_BOUNCE_BODY_INTERVAL = 0.1f; // seconds

    /// <summary>
    /// Shorter steps make a faster wave: 21 parts take 20 * 0.045 = 0.9 seconds, so a new wave can
    /// start while older ones still run.
    /// </summary>
    private static readonly Wait WAIT_BOUNCE_BODY_DELAY = Wait.Seconds(0.045);

    private readonly SnakePath _path = new(maxPartCount);
    private readonly List<SnakePart> _parts = [];
    private Routine? _coMoveHead;
    private Routine? _coMoveBody;
    private DateTime _lastBounceTime = DateTime.MinValue;

    public IReadOnlyList<SnakePart> Parts => _parts;

    /// <summary>How far apart the parts lie.</summary>
    public float PartDistance { get; set; }

    /// <summary>How long the body was when the snake died.</summary>
    public int LastBodyCount { get; set; }

    public Quaternion PartRotation { get; set; } = Quaternion.Identity;

    /// <summary>With the head.</summary>
    public int PartCount => _parts.Count;

    public int PathCount => _path.Count;

    public SnakePart? Last => _parts.Count > 0 ? _parts[^1] : null;

    public void Release()
    {
        // Both routines stop before the parts are released, so that neither moves a released part.
        StopMoveHead();
        StopMoveBody();
        foreach (var part in _parts) part.Release();
    }

    /// <summary>Lets the head go on where it was stopped.</summary>
    public void StartMoveHead()
    {
        StopMoveHead();
        // The same enumerator is started each time, and it keeps its place between runs.
        _coMoveHead = baseInfo.StartRoutine(coMoveHead);
    }

    public void StopMoveHead()
    {
        _coMoveHead?.Stop();
        _coMoveHead = null;
    }

    public void StartMoveBody()
    {
        StopMoveBody();
        _coMoveBody = baseInfo.StartRoutine(Co_MoveBody());
    }

    public void StopMoveBody()
    {
        _coMoveBody?.Stop();
        _coMoveBody = null;
    }

    public void AddFirst(SnakePart part) => _parts.Insert(0, part);

    public void AddLast(SnakePart part) => _parts.Add(part);

    public void Remove(SnakePart part) => _parts.Remove(part);

    /// <summary>The place of a body part, or -1. The head is never found.</summary>
    public int FindNode(SnakePart body) => _parts.Count > 1 ? _parts.IndexOf(body, 1) : -1;

    public Vector3 GetPath(int index) => _path[index];

    public void SetPath(int index, Vector3 pos) => _path[index] = pos;

    public void AddFirst(Vector3 pos) => _path.AddFirst(pos);

    public void AddLast(Vector3 pos) => _path.AddLast(pos);

    public void RemoveLast() => _path.RemoveLast();

    public void ClearPath()
    {
        // Parts shown aside are put back before the path is cleared, as the path is what tells
        // that it is folded.
        if (_path.IsFolded)
            foreach (var part in _parts) (part as SnakeBody)?.ShowInPlace();
        _path.Clear();
    }

    /// <summary>Starts a new path through the parts as they lie.</summary>
    public void ResetPath()
    {
        ClearPath();
        foreach (var part in _parts) _path.AddLast(part.Transform.Position);
    }

    /// <summary>Lays the snake out in a straight line behind its head.</summary>
    public void ArrangeParts(Vector3 startPos, Vector3 dir)
    {
        ClearPath();
        baseInfo.SetHeadRotation(Space.Look(dir));
        // The head is placed before the loop, since each part is laid out from the one ahead of
        // it. With a distance of 2, a head at Z 10 that looks along +Z gets parts at 8, 6 and 4.
        baseInfo.SetHeadPosition(startPos);
        _path.AddLast(startPos);
        var step = Space.Normalize(dir) * PartDistance;
        for (int i = 1; i < _parts.Count; i++)
        {
            _parts[i].WorldPos = _parts[i - 1].WorldPos - step;
            Aim(i);
            _path.AddLast(_parts[i].WorldPos);
        }

        // Reported once the whole row lies in its new place.
        foreach (var part in _parts) part.Host.Contacts.Jumped(part.Transform);
    }

    /// <summary>Sends a small wave from the neck to the tail.</summary>
    public void BounceBody()
    {
        var now = baseInfo.BaseGO.Host.Clock.UtcNow;
        // A call within 0.1 seconds of the last wave is dropped, not put off.
        if (now < _lastBounceTime.AddSeconds(WAIT_BOUNCE_BODY_INTERVAL)) return;
        _lastBounceTime = now;
        baseInfo.StartRoutine(Co_Bounce());
    }

    public void EnableCollider(bool isEnable)
    {
        foreach (var part in _parts) part.EnableCollider = isEnable;
    }

    public void SetLocalPosition(Vector3 pos)
    {
        foreach (var part in _parts)
        {
            part.Transform.LocalPosition = pos;
            // The transform works out the world place from the local one, and WorldPos takes it
            // over because the body is aimed by WorldPos.
            part.WorldPos = part.Transform.Position;
        }
    }

    public void StopCulling()
    {
        foreach (var part in _parts) part.StopCulling();
    }

    private IEnumerator Co_MoveBody()
    {
        while (_path.Count > 0)
        {
            // A body that is held keeps its place but still turns, so it goes on facing a part
            // ahead that was moved by other means.
            if (baseInfo.IsPaused || baseInfo.IsFrozen) AimAll();
            else FollowHead();
            yield return null;
        }
    }

    private IEnumerator Co_Bounce()
    {
        for (int i = 1; i < _parts.Count; i++)
        {
            _parts[i].PlayBounceAnimation();
            yield return WAIT_BOUNCE_BODY_DELAY;
        }
    }

    private void FollowHead()
    {
        _path.Follow(baseInfo.HeadPos, PartDistance);
        // The two lists can differ in length; parts without a point stay where they are.
        int count = Math.Min(_parts.Count, _path.Count);
        for (int i = 1; i < count; i++)
        {
            _parts[i].WorldPos = _path.PlaceOf(i);
            // A culled part is still moved, so that its place is right for the part behind it;
            // only the turn is saved.
            if (!_parts[i].IsCulling) Aim(i);
        }

        if (_path.IsFolded) Fold(count);
    }

    // Who has turned right round is seen beside himself.
    private void Fold(int count)
    {
        // Carries the place where the part ahead is seen, which can differ from its WorldPos.
        var (ahead, isAsideAhead) = (baseInfo.HeadPos, false);
        for (int i = 1; i < count; i++)
        {
            if (_parts[i] is not SnakeBody part) continue;
            var shift = part.IsCulling ? Vector3.Zero : _path.ShiftOf(i);
            var seen = part.WorldPos + shift;
            bool isAside = shift != Vector3.Zero;
            // The first part behind a shifted one is turned anew as well, even if it isn't
            // shifted. When only part 3 is aside, 3 and 4 go through ShowAt and 5 is shown in
            // place.
            if (isAside || isAsideAhead) part.ShowAt(seen, Space.Look(ahead - seen) * PartRotation);
            else part.ShowInPlace();
            (ahead, isAsideAhead) = (seen, isAside);
        }
    }

    private void AimAll()
    {
        int count = Math.Min(_parts.Count, _path.Count);
        for (int i = 1; i < count; i++)
            if (!_parts[i].IsCulling) Aim(i);
    }

    // Every part faces the one ahead of it, which has already been placed.
    private void Aim(int index)
    {
        var ahead = _parts[index - 1].WorldPos - _parts[index].WorldPos;
        // PartRotation stands on the right, so it acts in the part's own frame, before the turn
        // towards the part ahead. An index of 0 has nothing ahead and must not be passed.
        _parts[index].Transform.Rotation = Space.Look(ahead) * PartRotation;
    }
}
