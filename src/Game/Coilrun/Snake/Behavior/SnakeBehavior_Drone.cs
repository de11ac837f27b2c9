using System.Collections;
using System.Numerics;
using Coilrun.Weapon.Drone;
using Engine;
using Engine.Contacts;
using Ostrel.Util;

namespace Coilrun.Snake.Behavior;

/// <summary>The drones of a snake. All of them shoot at the same rival, one after the other. None lie in the arena yet.</summary>
public sealed class SnakeBehavior_Drone(BaseInfo baseInfo) : ISnakeBehavior
{
    private const string PATH_DRONE = "Weapon/Drone";
    private const float DRONE_REMAIN_DURATION = 20; // seconds
    private const float DRONE_DETECT_RADIUS = 20; // sizes of the snake
    private const float DRONE_DETECT_INTERVAL = 0.5f; // seconds

    private static readonly Vector2 ShotPause = new(0.02f, 0.1f); // seconds

    // Beside the head first, then beside the neck.
    private static readonly Vector3[] DRONE_POS_ARR =
    [
        new(4.15f, 4, 4), new(-4.15f, 4, 4), new(6, 4, 0), new(-6, 4, 0), new(4.15f, 4, -4), new(-4.15f, 4, -4),
    ];

    private readonly List<Drone> _drones = [];
    private readonly List<Collider> _near = [];
    private Routine? _coDetectTarget;

    public void AddDrone()
    {
        if (_drones.Count >= DRONE_POS_ARR.Length) return;
        if (ObjectUtil.LoadAndInstantiate<Drone>(PATH_DRONE, null) is not { } drone)
        {
            Host.Current.Log.Error($"{PATH_DRONE}에 드론 프리팹이 없습니다.");
            return;
        }

        drone.Transform.Position = baseInfo.HeadPos;
        drone.Init(baseInfo, DRONE_POS_ARR[_drones.Count], () => baseInfo.Scale);
        _drones.Add(drone);
        baseInfo.StartRoutine(Co_RemoveLater(drone));
        if (_coDetectTarget is not { IsOver: false }) _coDetectTarget = baseInfo.StartRoutine(Co_DetectTarget());
    }

    public void RemoveDrone(Drone drone)
    {
        if (drone.IsGone() || !_drones.Remove(drone)) return;
        drone.Release();
        if (_drones.Count == 0) _coDetectTarget?.Stop();
    }

    /// <summary>Takes all of them away at once.</summary>
    public void ClearDrone()
    {
        foreach (var drone in _drones) ObjectUtil.SafeDestroy(drone);
        _drones.Clear();
        _coDetectTarget?.Stop();
    }

    public void Release() => ClearDrone();

    // Its clock stands still while the match does.
    private IEnumerator Co_RemoveLater(Drone drone)
    {
        for (float elapsed = 0; elapsed < DRONE_REMAIN_DURATION;)
        {
            yield return null;
            if (!baseInfo.IsPaused) elapsed += baseInfo.BaseGO.Host.Clock.DeltaTime;
        }

        RemoveDrone(drone);
    }

    private IEnumerator Co_DetectTarget()
    {
        while (true)
        {
            yield return CoroutineUtil.WaitForSeconds(DRONE_DETECT_INTERVAL);
            if (baseInfo.IsPaused || FindTarget() is not { } target) continue;
            for (int i = 0; i < _drones.Count; i++)
            {
                if (target.IsGone()) break;
                _drones[i].Shoot(target);
                yield return CoroutineUtil.WaitForSeconds(ShotPause.Draw());
            }
        }
    }

    // The first part of somebody else that can be seen; a head only when there is nothing else, as a bullet can't harm it.
    private Transform? FindTarget()
    {
        _near.Clear();
        baseInfo.BaseGO.Host.Contacts.Overlap(
            baseInfo.HeadPos, baseInfo.Scale.X * DRONE_DETECT_RADIUS, ObjectLayer.Parts, _near);
        Transform? head = null;
        foreach (var collider in _near)
        {
            if (SnakePart.Identify(collider) is not { BaseType: not ESnakeType.Player } part
                || !CameraManager.Instance.IsInViewport(part.WorldPos)) continue;
            if (part.Type != EPartType.Head) return part.Transform;
            head ??= part.Transform;
        }

        return head;
    }
}
