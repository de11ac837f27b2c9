using System.Numerics;
using Engine;
using Engine.Contacts;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Snake;

/// <summary>How it steers when the game plays itself: to the nearest thing that it can eat, and away from whoever eats it.</summary>
public sealed partial class PlayerSnake : IAutoPlayable
{
    private const string PATH_PLAYER_AI = "Snake/PlayerAI";

    private readonly List<Collider> _targets = [];
    private EnemyAI? _ai;

    // Whatever shows on the screen comes first.
    int IAutoPlayable.GetOrder() => -1;

    bool IAutoPlayable.IsReady() => IsActiveAndEnabled && !IsDead && !IsPaused && !IsActiveState(ESnakeState.Frozen);

    void IAutoPlayable.AutoPlay(Action doneCallback)
    {
        if (_ai is null) OpenEyes();
        _targets.RemoveAll(static target => target.IsGone() || !target.IsActiveAndEnabled);
        if (!_bossFighting && _targets.MinBy(DistanceTo) is { } nearest) TurnAt(nearest);
        // Not a routine: the snake may be gone by then.
        Host.Post(doneCallback);
    }

    private void OpenEyes()
    {
        _ai = ObjectUtil.LoadAndInstantiate<EnemyAI>(PATH_PLAYER_AI, Head.Transform);
        _ai?.Init(OnEnterSight, detectWall: null);
    }

    private void OnEnterSight(Collider other)
    {
        bool isOwn = SnakePart.Identify(other) == Head;
        if (!isOwn && !_targets.Contains(other)) _targets.Add(other);
    }

    private float DistanceTo(Collider target) => Vector3.DistanceSquared(HeadPosition, target.Transform.Position);

    private void TurnAt(Collider target)
    {
        var head = SnakePart.Identify(target);
        bool isThreat = head is not null && head.Context.BaseLevel >= BaseStat.Level;
        var way = SteeringRules.TowardsOrAway(HeadPosition, target.Transform.Position, isThreat);
        UpdateDirection(new Vector2(way.X, way.Z));
    }
}
