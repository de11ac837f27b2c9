using System.Numerics;
using Coilrun.Snake;
using Engine;
using Engine.Motion;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>Brings rivals back who died, one after the other, along the walls and out of the player's sight.</summary>
/// <param name="delayCurve">How the pause between two of them changes during a match.</param>
public sealed class EnemyRespawn(
    FieldSnakes snakes,
    FieldArena arena,
    EnemyNames names,
    MatchClock clock,
    FieldConfig config,
    StageData stage,
    Curve delayCurve)
{
    private readonly Stack<EnemySnake> _deadEnemyPool = [];
    private double _waited; // seconds

    public void Add(EnemySnake enemy)
    {
        if (_deadEnemyPool.Contains(enemy)) return;
        _deadEnemyPool.Push(enemy);
        names.GiveBack(enemy.BaseInfo.Name);
    }

    /// <param name="seconds">Of play since the last time.</param>
    public void Advance(float seconds)
    {
        _waited += seconds;
        if (_deadEnemyPool.Count == 0) return;
        float progress = RespawnRules.Progress(config.IsDynamic, clock.PlayTime, clock.LeftTime);
        if (progress > config.NO_RESPAWN_TIME_RATE) return;
        float delay = RespawnRules.Delay(config.RespawnIntervalRange, delayCurve, progress);
        if (_waited < delay || FindRespawnPlace(seconds) is not { } place) return;
        _waited = 0;
        int level = RespawnRules.Level(
            snakes.Player.BaseStat.Level, stage.respawn_level_ratio_min, stage.respawn_level_ratio_max, Host.Current.Chance);
        _deadEnemyPool.Pop().Revive(place, level, names.Take());
    }

    // Most tries miss. A long frame has more of them, so that as many rivals come back on a slow computer.
    private Vector3? FindRespawnPlace(float seconds)
    {
        const float TriesPerSecond = 300;
        for (int tries = Math.Max(1, (int)MathF.Round(seconds * TriesPerSecond)); tries > 0; tries--)
            if (TryRespawnPlace() is { } place) return place;
        return null;
    }

    private Vector3? TryRespawnPlace()
    {
        var chance = Host.Current.Chance;
        var head = snakes.Player.HeadPosition;
        // A large player wants them farther away than the arena reaches: then they come where it is farthest.
        var ring = snakes.Player.VisibleDistRange;
        ring *= Math.Min(1, arena.Wall.GetFarthestDistance(head) / ring.Y);
        var (sin, cos) = MathF.SinCos(chance.Range(0, MathF.Tau));
        float distance = chance.Range(ring.X, ring.Y);
        var place = new Vector3(head.X + (cos * distance), 0, head.Z + (sin * distance));
        bool isAlongWall = arena.IsInsideFieldMaxOffset(place, false) && !arena.IsInsideFieldMinOffset(place, false);
        return isAlongWall && !arena.IsOverlapObstacle(place) && HasRoom(place) ? place : null;
    }

    // Whoever came back beside a stronger one was eaten within a second: that was every third.
    private bool HasRoom(Vector3 place)
    {
        const float Room = 3; // sizes of the other one
        foreach (var enemy in snakes.Enemies)
        {
            float room = Room * enemy.BaseStat.Scale.X;
            if (!enemy.IsDead && Vector3.DistanceSquared(enemy.HeadPosition, place) < room * room) return false;
        }

        return true;
    }
}
