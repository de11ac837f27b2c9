using System.Numerics;
using Coilrun;
using Coilrun.Field;
using Coilrun.Snake;
using Engine;
using Engine.Drawing;
using Ostrel.Statics;

namespace Players;

/// <summary>A simulated player. He sees what is on the screen, and looks about only now and then, as people do.</summary>
/// <param name="seed">His own chance, so that the game's stays untouched.</param>
/// <param name="lookInterval">Seconds between two looks.</param>
/// <param name="caution">How far away a stronger head makes him turn, in its sizes.</param>
/// <param name="appetite">How much farther he goes for a weaker head than for feed.</param>
public sealed class Pilot(int seed, float lookInterval, float caution, float appetite)
{
    /// <summary>How far he pulls the stick, in pixels.</summary>
    public const float PullLength = 120;

    private const float FromWall = 12; // units

    /// <summary>Where he holds it.</summary>
    public static readonly Vector2 Grip = new(Screen.Width * 0.4f, Screen.Height * 0.25f);

    private readonly Chance _chance = new(seed);
    private double _nextLook;
    private FieldManager? _match;
    private Sight _sight = null!; // there from the first look at a match on

    private bool IsAlongWalls { get; init; }

    private bool LooksAhead { get; init; }

    public static Pilot Careless(int seed) => new(seed, lookInterval: 0.6f, caution: 5, appetite: 1.75f);

    public static Pilot Decent(int seed) => new(seed, lookInterval: 0.4f, caution: 8.5f, appetite: 2);

    /// <summary>One who sees whether a stronger head really comes his way, and knows what pickups are worth.</summary>
    public static Pilot Good(int seed) => new(seed, lookInterval: 0.4f, caution: 0, appetite: 2) { LooksAhead = true };

    /// <summary>One who goes around along the walls and minds nothing else.</summary>
    public static Pilot AlongWalls(int seed) => new(seed, lookInterval: 0.25f, caution: 0, appetite: 0) { IsAlongWalls = true };

    public void Steer(GameRun run) => Steer(run.Host, run.Match);

    /// <summary>To be called in every frame.</summary>
    public void Steer(Host host, FieldManager? running)
    {
        if (host.Clock.Time < _nextLook || running is not { IsPaused: false } match || match.Player.IsDead) return;
        _nextLook = host.Clock.Time + (lookInterval * _chance.Range(0.7f, 1.3f));
        if (_match != match) (_match, _sight) = (match, new Sight(host));
        var direction = IsAlongWalls ? FollowWalls(match, match.Player.HeadPosition) : Decide(match, _sight, match.Player);
        if (!_sight.IsStickHeld) host.Pointer.Press(Grip);
        host.Pointer.Move(Grip + (direction * PullLength));
    }

    public void LetGo(GameRun run) => run.Host.Pointer.Release(Grip);

    private static Vector2 Flat(Vector3 v) => new(v.X, v.Z);

    // Always along the nearest wall, and closer to it as long as it is far away.
    private static Vector2 FollowWalls(FieldManager match, Vector3 head)
    {
        var outward = MathF.Abs(head.X) > MathF.Abs(head.Z)
            ? new Vector3(MathF.CopySign(1, head.X), 0, 0) : new Vector3(0, 0, MathF.CopySign(1, head.Z));
        var along = new Vector3(-outward.Z, 0, outward.X);
        return Flat(Space.Normalize(match.IsInsideField(head + (outward * FromWall), false) ? along + outward : along));
    }

    private Vector2 Decide(FieldManager match, Sight sight, PlayerSnake player)
    {
        var head = Flat(player.HeadPosition);
        var away = Vector2.Zero;
        var (goal, best) = (Vector2.Zero, float.MaxValue);
        var outlook = LooksAhead ? new Outlook(match, sight.Rivals.Where(IsThreat)) : null;
        foreach (var enemy in sight.Rivals)
        {
            var way = Flat(enemy.HeadPosition) - head;
            float distance = way.Length();
            if (!IsStronger(enemy)) Weigh(way, distance / appetite);
            else if (distance < caution * enemy.BaseStat.Scale.X) away -= Space.Normalize(way) / MathF.Max(distance, 1);
        }

        if (away != Vector2.Zero) return Space.Normalize(away);
        foreach (var item in sight.FindItems())
        {
            var way = Flat(item.Transform.Position) - head;
            Weigh(way, way.Length() / (LooksAhead && IsPickup(item) ? appetite : 1));
        }

        if (goal != Vector2.Zero) return Space.Normalize(goal);
        return outlook?.IsSafe(-head) == false ? outlook.Flee() : Space.Normalize(-head);

        bool IsStronger(EnemySnake enemy) => enemy.BaseStat.Level > player.BaseStat.Level;

        bool IsThreat(EnemySnake enemy) => IsStronger(enemy) && IsSeen(Flat(enemy.HeadPosition) - head);

        void Weigh(Vector2 way, float distance)
        {
            if (distance >= best || !IsSeen(way) || outlook?.IsSafe(way) == false) return;
            (goal, best) = (way, distance);
        }
    }

    private static bool IsPickup(FieldItem item) => item.Type is EFieldItemType.Speed or EFieldItemType.Shield or EFieldItemType.Magnet;

    // What the camera shows, roughly.
    private static bool IsSeen(Vector2 way)
    {
        float size = CameraManager.Instance.OrthographicSize;
        return MathF.Abs(way.X) < 0.6f * size && MathF.Abs(way.Y) < 1.4f * size;
    }
}
